import { Directive, inject, input } from '@angular/core';
import { addressLines, siteName } from '@app/core/configuration/company';
import { SETTINGS } from '@app/core/configuration/settings';

/** What the policy tells in both languages. */
@Directive()
export abstract class PolicyText {
  /** Date of the last change. */
  readonly updated = input.required<string>();
  /** The company speaks for all entities of its group. */
  readonly forGroup = input(false);

  protected readonly company = inject(SETTINGS).company;
  protected readonly siteName = siteName(this.company);
  protected readonly headOffice = addressLines(this.company.headOffice).join(', ');
  /** Letters are read by people who speak French. */
  protected readonly officerAddress = [
    this.company.name,
    'Délégué à la protection des données',
    this.headOffice,
  ].join('\n');
}
