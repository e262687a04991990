/*
 * Joins the record of a claim with the gateway's answer about it into the texts that the claim's
 * pages show. The record gives the number, names, type and state; the answer gives most dates, the
 * amounts, the awaited documents and the payments. Gaps become "-" for the screen, while
 * dateNaissance and codeSociete stay empty for the form body that sends them. Translation happens
 * while the details are built, so another language needs them built again.
 */
import { toBase64Json } from '@app/core/reference/base64-json';
import { convertDate, convertInDateObject } from '@app/core/reference/dates';
import { type SinisterRecord, getStatusSinister, getTypeSinister } from './sinister-record';

/** The gateway's answer about one claim. Dates are "DD/MM/YYYY" where nothing else is said. */
export interface SinisterDetailRecord {
  /** "YYYY-MM-DD" */
  datePriseEnCharge?: string;
  dateInvalidite?: string;
  dateDeclaration?: string;
  dateCloture?: string;
  dateSuspensionPrestation?: string;
  dateExpertise?: string;
  dateNaissanceAssure?: string;
  numInseeAssure?: string;
  decisionExpert?: string;
  codeSociete?: string;
  salaireBrut?: number | string;
  montantIndemJournaliereSecuSociale?: number | string;
  montantPrestationCompagnie?: number | string;
  /** Awaited documents. */
  pieces: { dateDemande: string; nomPiece: string }[];
  /** Payments; `periode` is "01/01/2026 - 31/01/2026". */
  EltsFinIJ: { periode: string; prestation: number | string; dateRGLT: string; typeRGLT: string }[];
}

/** What the screens show of a claim: "-" where the gateway has nothing. */
export type SinisterDetails = ReturnType<typeof sinisterDetails>;

/**
 * Uses || and not ??, so that an empty text, 0 and NaN become "-" too. The claim's id needs this:
 * "0041201" is parsed to 41201, but a text without a leading number gives NaN.
 */
const orDash = (value: number | string | undefined): string => String(value || '-');
/**
 * Number() finds a zero that comes as text, such as "0.00", which would otherwise count as an
 * amount. Other amounts are neither rounded nor reformatted: 1250.5 gives "1250.5 €".
 */
const euros = (amount: number | string | undefined): string =>
  Number(amount) === 0 || !amount ? '-' : `${amount} €`;

/** Names of documents and payments are keys of translations, where there is one. */
export function sinisterDetails(
  record: SinisterRecord,
  answer: SinisterDetailRecord,
  translate: (key: string) => string,
) {
  // Keeps the order of pieces, since missingAttachmentList picks each name by its index. The
  // joined text ends with a full stop: two names give "A, B.". The search for the certificate
  // reads the gateway's own names instead, so it doesn't depend on the language.
  const names = answer.pieces.map(({ nomPiece }) => translate(nomPiece));
  return {
    hash: toBase64Json(record),
    id: orDash(parseInt(record.numSinistre, 10)),
    sinisterDate: orDash(record.dateSinistre),
    fullname: `${record.prenomAssure ?? ''} ${record.nomAssure ?? ''}`.trim(),
    generaleInformation: {
      sinisterEntity: orDash(record.nomFirme),
      company: '-',
      sinisterType: orDash(getTypeSinister(record.typeSinistre)),
      sinisterStatus: orDash(getStatusSinister(record.etat)),
      sinisterInvalidityDate: orDash(answer.dateInvalidite),
      sinisterDeclarationDate: orDash(answer.dateDeclaration),
      sinisterSupportedDate: orDash(
        convertDate(convertInDateObject(answer.datePriseEnCharge), 'DD-MM-YYYY', '/'),
      ),
      sinisterClosingDate: orDash(answer.dateCloture),
      sinisterEndDate: orDash(answer.dateSuspensionPrestation),
    },
    additionnalInformation: {
      insee: orDash(answer.numInseeAssure),
      teletransmission: '-',
      birthdate: orDash(answer.dateNaissanceAssure),
      treatmentRef: euros(answer.salaireBrut),
      dailyIndemnityAmountSS: euros(answer.montantIndemJournaliereSecuSociale),
      dailyIndemnityAmountCompany: euros(answer.montantPrestationCompagnie),
      expertDate: orDash(answer.dateExpertise),
      expertSituation: orDash(answer.decisionExpert),
      suspentionDate: orDash(answer.dateSuspensionPrestation),
      recoveryIndemnityDate: '-',
      dateNaissance: answer.dateNaissanceAssure ?? '',
      codeSociete: answer.codeSociete ?? '',
    },
    missingAttachmentList: answer.pieces.map(({ dateDemande }, index) => ({
      date: dateDemande,
      name: names[index],
    })),
    /** The confidential medical certificate is among them. */
    amcMissing: answer.pieces.some(({ nomPiece }) => nomPiece.includes('A m c')),
    missingAttachmentListString: names.length ? `${names.join(', ')}.` : '-',
    paymentList: answer.EltsFinIJ.map(({ periode, prestation, dateRGLT, typeRGLT }) => ({
      period: paidPeriod(periode, translate),
      amount: prestation,
      date: dateRGLT,
      type: translate(typeRGLT),
    })),
  };
}

/**
 * Puts the two days of a payment's period into words of the current language.
 */
function paidPeriod(text: string, translate: (key: string) => string): string {
  // "01/01/2026 - 31/01/2026" splits into three parts, and the dash in the middle is passed over.
  const [first, , last, ...others] = text.split(' ');
  // Any other form stays as it came: "janvier 2026" has no third part, and "du 1 au 31" has a
  // fourth.
  if (!last || others.length) return text;
  return `${translate('word.perdiod.from')} ${first} ${translate('word.perdiod.of')} ${last}`;
}
