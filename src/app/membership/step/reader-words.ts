/*
 * Swaps translation keys for HR managers, whose screens talk about the employee instead of to
 * them. A key is looked up once in a fixed table; one that is not listed, or that an employee
 * reads, comes back unchanged, so templates can pass any key through. Some entries give a French
 * text instead of a dotted key: ngx-translate returns a key that it has no entry for, so such a
 * text can show as it stands.
 */
import { inject } from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';

/**
 * These prefixes only shorten the table. The full key has to match what a template asks for,
 * letter by letter, as a mismatch raises no error and leaves the employee's wording on the HR
 * screen.
 */
const identity = 'membership.stepValidation.identity';
const beneficiary = 'membership.stepValidation.beneficiary';
/**
 * Built from `beneficiary`, so it has to come after it. Its four endings, gender and then true or
 * false, lead to the same HR texts as those of `partnerAttachment`: the form and the summary word
 * the partner's attachment alike.
 */
const attachedPartner = `${beneficiary}.socialSecurity.rattachment.partner`;
/**
 * With the ending `.male.true` this gives "membership.stepBeneficiary.form.attachment.male.true",
 * which HR reads as "drh.stepValidation.attachedPartner.male.true".
 */
const partnerAttachment = 'membership.stepBeneficiary.form.attachment';
/**
 * Only the endings with `.true` have an HR text. A key ending in `.false` would come back as it
 * is.
 */
const partnerCover = 'membership.stepBeneficiary.form.hasMutuelle.notify';
/**
 * Two endings are replaced, `.question.end` and `.yes`; other parts of that popup keep the common
 * wording.
 */
const ageMax = 'membership.stepBeneficiary.ageMax.confirmPopup';

/** What an HR manager reads in place of texts that speak as the employee. */
const hrTexts: Record<string, string> = {
  'membership.stepMutuelle.attestation': 'drh.stepMutuelle.attestation',

  'membership.stepIdentity.form.autoCam': 'drh.stepIdentity.autoCam',
  'membership.tooltip.answer.organisationNumber': 'drh.stepIdentity.organisationNumber',
  'membership.stepIdentity.form.alsacemoselle': 'drh.stepIdentity.alsacemoselle',
  'membership.stepIdentity.form.alsacemoselle.info': 'drh.stepIdentity.alsacemoselle.info',

  'membership.stepBeneficiary.form.children.sameAddress.true': 'drh.stepBeneficiary.sameAddress',
  [`${partnerAttachment}.male.true`]: 'drh.stepValidation.attachedPartner.male.true',
  [`${partnerAttachment}.male.false`]: 'drh.stepValidation.attachedPartner.male.false',
  [`${partnerAttachment}.female.true`]: 'drh.stepValidation.attachedPartner.female.true',
  [`${partnerAttachment}.female.false`]: 'drh.stepValidation.attachedPartner.female.false',
  [`${partnerCover}.male.true`]: 'drh.stepBeneficiary.hasMutuelle.male',
  [`${partnerCover}.female.true`]: 'drh.stepBeneficiary.hasMutuelle.female',
  'membership.stepIdentity.form.email.forConnect2.3': 'drh.stepBeneficiary.emailOfPartner',
  [`${ageMax}.question.end`]: 'drh.stepBeneficiary.ageMax.question.end',
  [`${ageMax}.yes`]: 'drh.stepBeneficiary.ageMax.yes',
  'membership.stepIdentity.form.childrenAttachment.vous': 'drh.stepBank.form.holderFullname.me',
  'membership.stepIdentity.form.childrenAttachment.conjoint': 'Conjoint(e)',

  'employeeArea.tooltip.answer.foreigner.iban': 'drh.stepBank.foreignIban',
  'membership.stepBank.iban.error': 'drh.stepBank.iban.error',
  'membership.stepBank.holderFullname.male.partner': 'Son/sa conjoint',
  'membership.stepBank.holderFullname.female.partner': 'Son/sa conjointe',
  'membership.stepBank.holderFullname.jointAccount': 'drh.stepBank.holderFullname.jointAccount',
  'membership.stepBank.refundBeneficiary.male.partner': 'Son/sa conjoint',
  'membership.stepBank.refundBeneficiary.female.partner': 'Son/sa conjointe',
  'membership.stepBank.refundBeneficiary.male.children': 'Son enfant',
  'membership.stepBank.refundBeneficiary.female.children': 'Son enfant',

  'membership.stepValidation.error.produit': 'drh.stepValidation.product',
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
  // `inject` works only in an injection context, so `readerWords` has to be called in a field
  // initializer or a constructor. The function it returns can be used at any time, for the
  // platform is read once, here.
  const isHr = inject(PlatformService).isDrhPlatform();
  // An unlisted key gives undefined, and `||` falls back to the key itself. For HR, "word.myself"
  // becomes "drh.stepBank.form.holderFullname.me"; for an employee it stays "word.myself". The
  // result is not looked up again, so an entry cannot lead on to another one.
  return (key) => (isHr && hrTexts[key]) || key;
}
