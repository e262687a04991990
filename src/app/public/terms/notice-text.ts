import { Directive, inject, input } from '@angular/core';
import { addressLines, siteName } from '@app/core/configuration/company';
import { SETTINGS } from '@app/core/configuration/settings';
import { complaintsAddress } from '../claims/complaints-address';

/**
 * What both brands' notices tell in both languages. A brand writes its own sections inside, marked with
 * `beforeProperty` or `afterProperty` for their place around the section on intellectual property.
 */
@Directive()
export abstract class NoticeText {
  readonly withMediatorEmail = input(false);

  protected readonly company = inject(SETTINGS).company;
  protected readonly headOffice = addressLines(this.company.headOffice).join('\n');
  protected readonly siteName = siteName(this.company);
  protected readonly complaintsAddress = complaintsAddress(this.company);
  protected readonly mediator = {
    address: 'La Médiation de l’Assurance\nTSA 50110\n75441 Paris CEDEX 09',
    email: 'le.mediateur@mediation-assurance.org',
    site: 'www.mediation-assurance.org',
  };
}
