import { cutInGroups } from './texts';

/** The code of a health-insurance fund: 2, 3, 3 and 1 characters, the last two may be empty or missing. */
export interface OrganizationCode {
  regime: string;
  caisse: string;
  centrePaiement?: string;
  clef?: string;
}

/** Stands alone, without a fund. */
const regimeWithoutFund = '98';

export function convertOrganizationCodeStringInObject(
  code: string | null | undefined,
): Required<OrganizationCode> | false {
  if (!code || ![5, 8, 9].includes(code.length)) return false;
  return {
    regime: code.slice(0, 2),
    caisse: code.slice(2, 5),
    centrePaiement: code.slice(5, 8),
    clef: code.slice(8),
  };
}

export function convertOrganizationCodeObjectInString(code: OrganizationCode): string | false {
  const { regime, caisse, centrePaiement = '', clef = '' } = code;
  if (!regime || !caisse) return regime === regimeWithoutFund ? regime : false;
  const centre = centrePaiement && centrePaiement.padStart(3, '0');
  return regime.padStart(2, '0') + caisse.padStart(3, '0') + centre + clef;
}

/** Groups for display. */
export function formatCamNumber(code: string | null | undefined): string {
  if (!code || code === regimeWithoutFund) return code ?? '';
  return cutInGroups(code, [2, 3, 4]).join(' ');
}
