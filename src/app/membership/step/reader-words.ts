import { inject } from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';

const identity = 'membership.stepValidation.identity';
const beneficiary = 'membership.stepValidation.beneficiary';
const attachedPartner = `${beneficiary}.socialSecurity.rattachment.partner`;

/** What an HR manager reads in place of texts that speak as the employee. */
const hrTexts: Record<string, string> = {
  'membership.stepIdentity.form.childrenAttachment.vous': 'drh.stepBank.form.holderFullname.me',
  'membership.stepIdentity.form.childrenAttachment.conjoint': 'Conjoint(e)',

  'membership.stepBank.holderFullname.male.partner': 'Son/sa conjoint',
  'membership.stepBank.holderFullname.female.partner': 'Son/sa conjointe',
  'membership.stepBank.holderFullname.jointAccount': 'drh.stepBank.holderFullname.jointAccount',
  'membership.stepBank.refundBeneficiary.male.partner': 'Son/sa conjoint',
  'membership.stepBank.refundBeneficiary.female.partner': 'Son/sa conjointe',
  'membership.stepBank.refundBeneficiary.male.children': 'Son enfant',
  'membership.stepBank.refundBeneficiary.female.children': 'Son enfant',

  'membership.stepValidation.mutuelle.contract.title': 'Contrat santé',
  [`${identity}.civility.title`]: 'Informations concernant le salarié',
  [`${identity}.address.title`]: 'Adresse',
  'my.secondAddress': 'Seconde adresse',
  [`${identity}.contact.title`]: 'Coordonnées',
  [`${identity}.contact.sms.male.true`]: 'drh.stepValidation.sms.true',
  [`${identity}.contact.sms.male.false`]: 'drh.stepValidation.sms.false',
  [`${identity}.contact.sms.female.true`]: 'drh.stepValidation.sms.true',
  [`${identity}.contact.sms.female.false`]: 'drh.stepValidation.sms.false',
  [`${identity}.socialSecurity.title`]: 'membership.stepIdentity.cam.drh',
  [`${identity}.socialSecurity.teletransmission.true`]: 'La télétransmission est activée',
  [`${identity}.socialSecurity.teletransmission.false`]: 'La télétransmission est désactivée',
  'membership.stepTitle.beneficiary': 'Bénéficiaires',
  [`${beneficiary}.label.partner.male`]: 'Son/sa conjoint',
  [`${beneficiary}.label.partner.female`]: 'Son/sa conjointe',
  [`${beneficiary}.label.children.male`]: 'Son enfant',
  [`${beneficiary}.label.children.female`]: 'Son enfant',
  [`${attachedPartner}.male.true`]: 'drh.stepValidation.attachedPartner.male.true',
  [`${attachedPartner}.male.false`]: 'drh.stepValidation.attachedPartner.male.false',
  [`${attachedPartner}.female.true`]: 'drh.stepValidation.attachedPartner.female.true',
  [`${attachedPartner}.female.false`]: 'drh.stepValidation.attachedPartner.female.false',
  [`${beneficiary}.socialSecurity.attachment.male`]: 'drh.stepValidation.attachedChild.male',
  [`${beneficiary}.socialSecurity.attachment.female`]: 'drh.stepValidation.attachedChild.female',
  'word.myself': 'drh.stepBank.form.holderFullname.me',
  'word.andYourPartner': 'drh.stepValidation.andPartner',
  'membership.stepValidation.bank.title': 'Données bancaires',
};

/** Gives the translation key that fits whoever reads: the employee, or an HR manager. */
export function readerWords(): (key: string) => string {
  const isHr = inject(PlatformService).isDrhPlatform();
  return (key) => (isHr && hrTexts[key]) || key;
}
