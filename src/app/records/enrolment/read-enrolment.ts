/*
 * Turns the stored record into what the enrolment screens read, without changing the record. Every
 * person first goes through the same general reading; then the employee, the partner and each
 * child get the fields of their own kind. Details come both from the person's entry and from
 * `misc`, which holds answers given on the screens.
 */
import { situations } from '@app/core/reference/code-lists';
import { numberFormat } from '@app/core/reference/numbers';
import { compositionOf } from './family-compositions';
import type { MembershipBeneficiaryEntry, MembershipMisc } from './membership-record';
import type {
  EnrolmentPerson,
  MembershipBeneficiary,
  MembershipChild,
  MembershipPartner,
  MembershipUser,
  MembershipUserPayload,
} from './membership-user';
import type { OpenEnrolment } from './open-enrolment';
import { readAttachment } from './person-fields';
import { formatMiddlewareUserToApp, readLevy } from './read-person';

/** The record as the screens read it. */
export function readEnrolment(open: OpenEnrolment): MembershipUserPayload {
  // `misc` and `demande` may be absent, but `beneficiaires` may not: without it the searches below
  // throw, and `getUser` reports a failure.
  const {
    beneficiaires,
    misc = {},
    demande: { idHierarchie = '', niveau = '' } = {},
  } = open.record;
  const read = (entry: MembershipBeneficiaryEntry) =>
    formatMiddlewareUserToApp(entry, misc, open.isBenefits);

  const insured = beneficiaires.find(({ type }) => type === 'A') ?? { type: 'A' };
  const partner = beneficiaires.find(({ type }) => type === 'C');
  // Whoever is neither insured nor partner is taken for a child.
  const children = beneficiaires.filter(({ type }) => type !== 'A' && type !== 'C');
  // The employee is read before the others because an attached partner borrows the employee's
  // numbers.
  const user = readUser(read(insured), insured, open);
  const beneficiaryList: MembershipBeneficiary[] = [
    ...(partner ? [readPartner(read(partner), partner, user, misc)] : []),
    ...children.map((child) => readChild(read(child), child, children, misc)),
  ];
  return { success: true, user, beneficiaryList, idHierarchie, niveau };
}

function readUser(
  person: EnrolmentPerson,
  entry: MembershipBeneficiaryEntry,
  { record, employeeId, isBenefits }: OpenEnrolment,
): MembershipUser {
  const { salarie = {}, demande = {}, misc = {} } = record;
  const { situation = '', libellePole = '', matricule = '' } = salarie;
  const { price, frequence } = misc.product ?? {};
  // `person` comes first so that the fields after it win. A price of 0 is kept but gets no
  // `priceFormatted`, and a `state` of 0 leaves `step` out. An unknown `situation` becomes empty.
  return {
    ...person,
    type: 'A',
    employeeId,
    civility: { ...person.civility, situation: situation in situations ? situation : '' },
    bank: {
      ...person.bank,
      refundAccount: misc.bank?.refundAccount ?? '',
      levyAccount: misc.bank?.levyAccount ?? '',
      levy: readLevy(entry),
    },
    hasToGiveAccount: !misc.bank?.levyAccount && (isBenefits || !!price),
    contract: {
      idHierarchy: demande.idHierarchie ?? '',
      contractId: demande.produit ?? '',
      ...(misc.product && { price, frequence }),
      ...(price && { priceFormatted: numberFormat(price / 100, 2) }),
    },
    salarie: { libellePole, matricule },
    ...(misc.state && { step: misc.state }),
    isDispense: misc.isDispense === true,
    ...(misc.dispense?.motif ? { dispense: { motif: misc.dispense.motif } } : {}),
    motifAttestation: record.motifAttestation,
    typeAttestationFamiliale: { compositionFamiliale: compositionOf(record) },
    isSurvalidation: salarie.validationInstantanee === 'N',
    hasPartner: record.beneficiaires.some(({ type }) => type === 'C'),
    dateEntreeRegime: salarie.dateEntreeRegime,
  };
}

function readPartner(
  person: EnrolmentPerson,
  { rattachement = '' }: MembershipBeneficiaryEntry,
  user: MembershipUser,
  { partner = {} }: MembershipMisc,
): MembershipPartner {
  const { isActive, hasMutuelle } = partner;
  // The two answers hold only together; if either is missing or empty, both read as "0".
  const answers =
    isActive && hasMutuelle ? { isActive, hasMutuelle } : { isActive: '0', hasMutuelle: '0' };
  const attachment = rattachement === 'O' || rattachement === 'A';
  const { number, numberFormatted } = user.cam;
  // An attached partner shows the insured's social-security and fund numbers but keeps their own
  // `teletransmission`.
  return {
    ...person,
    type: 'C',
    rattachement,
    civility: { ...person.civility, ...answers },
    socialSecurity: { ...(attachment ? user : person).socialSecurity, attachment },
    cam: attachment ? { ...person.cam, number, numberFormatted } : person.cam,
  };
}

function readChild(
  person: EnrolmentPerson,
  entry: MembershipBeneficiaryEntry,
  children: MembershipBeneficiaryEntry[],
  misc: MembershipMisc,
): MembershipChild {
  const { type, dateNaissance, rangLaser = 0, rattachement, statusEnfant: status = '' } = entry;
  // Entries are compared by identity, so a child is not its own twin, and children without a birth
  // date are nobody's twins.
  const hasTwin = children.some(
    (child) => child !== entry && !!dateNaissance && child.dateNaissance === dateNaissance,
  );
  const chosen = misc.beneficiaryAttachment?.[type]?.attachment;
  // A choice noted under the child's type wins over `rattachement`, with the flags it leaves out
  // set to false: `{ M: true }` gives only `M`. An empty object counts as no choice.
  const attachment =
    chosen && Object.keys(chosen).length > 0
      ? { A: false, C: false, M: false, NULL: false, ...chosen }
      : readAttachment(rattachement);
  // A rank is shown only for twins, so one recorded for a single child reads as null. A twin
  // without one gets 0.
  return {
    ...person,
    type: type as MembershipChild['type'],
    civility: { ...person.civility, status, rangLaser: hasTwin ? rangLaser : null },
    socialSecurity: { ...person.socialSecurity, attachment },
    hasPartner: attachment.C,
  };
}
