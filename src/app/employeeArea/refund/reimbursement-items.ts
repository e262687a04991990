import { readRecords } from '@app/core/load/read-records';
import { convertDate, convertInDateObject, transformDateStringTo } from '@app/core/reference/dates';
import { numberFormat } from '@app/core/reference/numbers';
import { capitalizeFirstLetter } from '@app/core/reference/texts';
import type { ReimbursementItem } from '@app/records/store/reimbursement-list';
import { actIcon } from './act-icons';
import type {
  Amount,
  PrestationRecord,
  ReimbursementLine,
  ReimbursementsReply,
} from './prestation-record';
import type { RefundCurrency } from './refund-filter';

/** Processing outcomes that mean a refusal. */
export const REFUSED_INSTANCES = [
  '013',
  '014',
  '015',
  '016',
  '018',
  '020',
  '038',
  '041',
  '058',
  '098',
];

interface Reading {
  currency: RefundCurrency;
  isBenefits: boolean;
  /** Stands in for a missing act label. */
  unnamedAct: string;
}

/** Display items of a reply, in its order. An act without a date of care is left out. */
export function toReimbursementItems(
  reply: ReimbursementsReply | null,
  reading: Reading,
): ReimbursementItem[] {
  const lastDate = transformDateStringTo(reply?.cleDernierePrestation?.dateRemboursement);
  return readRecords(reply?.prestations ?? [], (prestation, key) => {
    const careDate = prestation.dateDeSoin ? convertInDateObject(prestation.dateDeSoin) : lastDate;
    const isDate = careDate instanceof Date && !Number.isNaN(careDate.getTime());
    return isDate ? new PrestationItem(prestation, key, careDate, reading) : undefined;
  });
}

/**
 * One act. What sorts it is read at once, and fails here when a part of the record is missing. The rest is
 * written when a screen shows it: a list may hold thousands.
 */
class PrestationItem implements ReimbursementItem {
  readonly timestamp: number;
  readonly currency: string;
  readonly dateRemboursement: string;
  private readonly line: ReimbursementLine;
  private readonly paid: { amount?: Amount; currency: string };

  constructor(
    private readonly prestation: PrestationRecord,
    readonly key: number,
    private readonly careDate: Date,
    private readonly reading: Reading,
  ) {
    const { cle, ligne, paiement, decompte } = prestation;
    const { currency, isBenefits } = reading;
    this.timestamp = careDate.getTime();
    this.dateRemboursement = paymentDay(cle.dateRemboursement);

    const hasLocalLine = currency === 'locale' && ligne.locale.codeMonnaie;
    this.line = hasLocalLine ? ligne.locale : ligne.euro;
    const { codeMonnaie: lineCurrency } = this.line;
    this.currency = (hasLocalLine && lineCurrency) || 'EUR';
    const { montant, codeMonnaie } = paiement;
    this.paid =
      isBenefits && codeMonnaie
        ? { amount: montant, currency: codeMonnaie }
        : { amount: decompte.remboursementQuorvane, currency: 'EUR' };
  }

  get picto() {
    return actIcon(this.prestation.cle.categorie ?? '');
  }

  get name() {
    return capitalizeFirstLetter(this.prestation.cle.categorie) || this.reading.unnamedAct;
  }

  get fullname() {
    return capitalizeFirstLetter(this.prestation.cle.libelleBOlong) || this.reading.unnamedAct;
  }

  get beneficiary() {
    return capitalizeFirstLetter(this.prestation.prenom);
  }

  get dateString() {
    return displayDate(this.careDate);
  }

  get amount() {
    return amount(this.line.fraisReel);
  }

  get details() {
    const { libelleInstance, codeInstance } = this.prestation;
    const share = this.line.remboursementQuorvane;
    return {
      secu: amount(this.line.remboursementSecu),
      quorvane: { formattedValue: shareOrZero(share), value: toNumber(share) },
      resteACharge: amount(this.line.resteACharge),
      autre: amount(this.line.remboursementAutre),
      compagnie: shareOrZero(this.line.remboursementCompagnie),
      instanceLabel: libelleInstance ?? '',
      instanceRefused: REFUSED_INSTANCES.includes(codeInstance ?? ''),
    };
  }

  get transaction() {
    const { date, iban, mode } = this.prestation.paiement;
    return {
      iban: iban ?? '',
      date: date ? displayDate(convertInDateObject(date, 'DD.MM.YYYY')) : '',
      mode: mode ?? '',
      amount: amount(this.paid.amount),
      currency: this.paid.currency,
    };
  }
}

/** Acts are paid together: a long list has the same few days again and again. */
const paymentDays = new Map<string | undefined, string>();

function paymentDay(text: string | undefined): string {
  let day = paymentDays.get(text);
  if (day === undefined) {
    day = displayDate(transformDateStringTo(text));
    paymentDays.set(text, day);
  }
  return day;
}

const displayDate = (date: Date | string | false) => convertDate(date, 'DD-MM-YYYY', '/');

const amount = (value: Amount | undefined) => numberFormat(value, 2);

const toNumber = (value: Amount | undefined) => parseFloat(String(value));

/** A share that was not paid reads "0", not "0,00"; one that was taken back keeps its minus. */
const shareOrZero = (value: Amount | undefined) => (toNumber(value) ? amount(value) : 0);
