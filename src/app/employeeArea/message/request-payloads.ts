/*
 * Turns form values into what the back office receives, without sending anything or keeping state.
 * Most requests become a flat list of text parts with numbered files; teletransmission, refund and
 * termination become one JSON record with the files under a single name, and the certificate a
 * plain object. Where a member is passed in, `personBlock` picks between them and the person
 * chosen. Property order matters in the flat requests, because it becomes the order of the parts.
 */
import { type PickedDay, isoDay } from '@app/core/reference/dates';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { type RequestPerson, personBlock, recordRequest, textRequest } from './request-parts';

/**
 * What each kind of request sends, from the value of its form. `member` stands in where the form names
 * nobody.
 */
interface RequestValue {
  /**
   * With null, the name and number are the member's and `quality` goes out empty, since it is read
   * from the chosen person alone.
   */
  beneficiary: RequestPerson | null;
  description: string;
  files: RequestAttachment[];
}

/**
 * Both are filed under `PORTABILITE` in `categoryA`, in place of their own name.
 */
const jobCentreProofs = ['INDEMNISATION_POLE_EMPLOI', 'ATTESTATION_INSCRIPTION_POLE_EMPLOI'];

export function proofRequest(
  value: RequestValue & { proofType: string; proofTypeN2: string; proofTypeN3: string },
  member: RequestPerson,
): FormData {
  const { proofType } = value;
  // Only this type is also renamed. It goes out as `ATTESTATION_MENSUELLE_POLE_EMPLOI` under
  // `PORTABILITE`; the registration keeps its type under `PORTABILITE`; `FACTURE` is sent as both
  // type and category.
  const isCompensation = proofType === 'INDEMNISATION_POLE_EMPLOI';
  return textRequest(
    {
      type: isCompensation ? 'ATTESTATION_MENSUELLE_POLE_EMPLOI' : proofType,
      categoryA: jobCentreProofs.includes(proofType) ? 'PORTABILITE' : proofType,
      description: value.description,
      categoryB: value.proofTypeN2,
      categoryC: value.proofTypeN3,
      ...personBlock(value.beneficiary, member),
    },
    value.files,
  );
}

export function quoteRequest(
  value: RequestValue & { quoteType: string },
  member: RequestPerson,
): FormData {
  return textRequest(
    {
      type: value.quoteType,
      description: value.description,
      ...personBlock(value.beneficiary, member),
    },
    value.files,
  );
}

/**
 * The part `type` is the kind of question; the person's own type travels as `quality`, so the two
 * do not collide.
 */
export function questionRequest(
  value: RequestValue & { questionType: string; object: string },
  member: RequestPerson,
): FormData {
  return textRequest(
    {
      ...personBlock(value.beneficiary, member),
      objet: value.object,
      description: value.description,
      type: value.questionType,
    },
    value.files,
  );
}

/**
 * `bankNumber` may be in any letter case, as `changeRequest` puts it in capitals.
 */
export interface BankValue {
  country: string;
  institution: string;
  bankNumber: string;
  bic: string;
  currency: string;
}

type ChangeValue = RequestValue & { type: string; object: string };

/** A change of contract or beneficiaries; `bank` belongs to a change of account alone. */
export function changeRequest(
  value: ChangeValue & { bank?: BankValue },
  member: RequestPerson,
): FormData {
  // A `bank` given with another type is dropped, because spreading false adds no parts. With
  // `MODIFICATION_IBAN` and no `bank`, the five parts still go out, as empty texts.
  const { type, bank } = value;
  return textRequest(
    {
      ...personBlock(value.beneficiary, member),
      typeDemande: type,
      objet: value.object,
      description: value.description,
      ...(type === 'MODIFICATION_IBAN' && {
        bankCountry: bank?.country,
        institution: bank?.institution,
        bankNumber: bank?.bankNumber.toUpperCase(),
        bic: bank?.bic,
        bankCurrency: bank?.currency,
      }),
    },
    value.files,
  );
}

/** Switches the data exchange with the social security on or off. */
export function teletransmissionRequest(value: ChangeValue, member: RequestPerson): FormData {
  // The type itself is not sent: it becomes a flag, true for `TELETRANSMISSION_ACTIVER` and false
  // for whatever else comes in.
  const { type, description, object, files } = value;
  // `quality` is undefined when nobody was chosen, and JSON leaves undefined properties out; the
  // default keeps it in the record as an empty text.
  const { quality = '', ...person } = personBlock(value.beneficiary, member);
  return recordRequest(
    'activerTeletransmission',
    {
      data: { ...person, quality, description, object },
      activerTeletransmission: type === 'TELETRANSMISSION_ACTIVER',
    },
    files,
  );
}

/** A stay in hospital, as both stages of its request tell it. */
export interface HospitalStay {
  beneficiary: RequestPerson | null;
  startAt: PickedDay;
  numberEntrance: string;
  /** The establishment's national registration number. */
  hospitalNumber: string;
  /**
   * Sent as `typeHospitalisation`; the part called `type` is the fixed `HOSPITALIERE`.
   */
  type: string;
}

/**
 * Shared by both stages, so that they describe the stay alike. The day is turned round from ISO
 * order: `2024-05-03` is split, reversed and joined to `03/05/2024`.
 */
const stayParts = (stay: HospitalStay) => ({
  type: 'HOSPITALIERE',
  numeroEntree: stay.numberEntrance,
  dateEntree: isoDay(stay.startAt).split('-').reverse().join('/'),
  etablissementHospitalier: stay.hospitalNumber,
  typeHospitalisation: stay.type,
});

/** The first stage: the back office looks the hospital up. */
export function chargeRequest(
  stay: HospitalStay,
  files: RequestAttachment[],
  member: RequestPerson,
): FormData {
  return textRequest({ ...personBlock(stay.beneficiary, member), ...stayParts(stay) }, files);
}

/** The second stage: the cover goes to the hospital's fax number. */
export function chargeDetailsRequest(
  stay: HospitalStay,
  { fax, files }: { fax: string; files: RequestAttachment[] },
  member: RequestPerson,
): FormData {
  // Has to fall back in the same way as `personBlock`, or the flag could belong to somebody other
  // than the person named. A missing flag counts as `N`.
  const { isIsante } = stay.beneficiary ?? member;
  return textRequest(
    {
      ...personBlock(stay.beneficiary, member),
      isIsante: isIsante ? 'O' : 'N',
      ...stayParts(stay),
      numeroFax: fax,
    },
    files,
  );
}

/** A refund claim of an expatriate. */
export function refundRequest(
  value: RequestValue & {
    /**
     * Narrowed to exclude null: a claim takes no member to fall back on, so somebody must be
     * chosen before this is called.
     */
    beneficiary: RequestPerson;
    reason: string;
    /** Code of the care. */
    refundType: string;
    careDeliveryCountryCode: string;
    currency: string;
    amount: number | null;
  },
): FormData {
  const { civility, inseeNumber } = value.beneficiary;
  // Empty texts become null for the reason, the deed and the commentary. The amount is passed on
  // as it is, so that 0 stays 0 and does not turn into null.
  return recordRequest(
    'demande',
    {
      beneficiarySocialSecurityNumber: inseeNumber,
      beneficiaryLastName: civility.lastname,
      beneficiaryFirstName: civility.firstname,
      reason: value.reason || null,
      deed: value.refundType || null,
      careDeliveryCountryCode: value.careDeliveryCountryCode,
      currency: value.currency,
      invoiceAmount: value.amount,
      commentary: value.description || null,
    },
    value.files,
  );
}

export interface Termination {
  contractType: string;
  motif: string;
  cancelDate: PickedDay;
  description: string;
  files: RequestAttachment[];
}

/**
 * Names no person. The date stays in ISO form, such as `2025-12-31`, unlike the days of a hospital
 * stay or a certificate.
 */
export function terminationRequest(value: Termination): FormData {
  return recordRequest(
    'terminationForm',
    {
      contractType: value.contractType,
      terminationMotif: value.motif,
      terminationWishedDate: isoDay(value.cancelDate),
      comment: value.description || null,
    },
    value.files,
  );
}

/**
 * Posted as JSON and not as form data, so the property names here are the ones sent.
 */
export interface CoverageCertificateRequest {
  prenoms: string[];
  type: string[];
  langueAttestation: string;
  lieuMission: string;
  /** "YYYY/MM/DD", as the return. */
  dateDepart: string;
  dateRetour: string;
  nomSociete: string;
}

/** Persons and kinds of certificate are boxes by name, in the order in which they were touched. */
export function certificateRequest(value: {
  /**
   * The keys are what is sent, as `prenoms`; a box that was ticked and cleared again stays in the
   * record with false.
   */
  activeBeneficiary: Record<string, boolean>;
  typeList: Record<string, boolean>;
  language: string;
  location: string;
  companyName: string;
  startAt: PickedDay;
  endAt: PickedDay;
}): CoverageCertificateRequest {
  return {
    prenoms: ticked(value.activeBeneficiary),
    type: ticked(value.typeList),
    langueAttestation: value.language,
    lieuMission: value.location,
    dateDepart: isoDay(value.startAt).replaceAll('-', '/'),
    dateRetour: isoDay(value.endAt).replaceAll('-', '/'),
    nomSociete: value.companyName,
  };
}

/**
 * Keeps the names whose box is true: HUGO true, CLAIRE false and JEANNE true give HUGO and JEANNE.
 */
const ticked = (boxes: Record<string, boolean>) => Object.keys(boxes).filter((name) => boxes[name]);
