import { type Company, addressLines } from '@app/core/configuration/company';

/** Where complaints go by post, one line under the other. */
export function complaintsAddress({ name, headOffice }: Company): string {
  return [name.toUpperCase(), 'Réclamations', ...addressLines(headOffice)].join('\n');
}
