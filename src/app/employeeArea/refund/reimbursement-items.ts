import { convertDate, convertInDateObject, transformDateStringTo } from '@app/core/reference/dates';
import { capitalizeFirstLetter } from '@app/core/reference/texts';
import { numberFormat } from '@app/core/reference/numbers';
import type { ReimbursementItem } from '@app/core/store/reimbursement-list';
import { actIcon } from './act-icons';
import type { Amount, PrestationRecord, ReimbursementsReply } from './prestation-record';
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

/**
 * Display items of a reply, in its order. An act without a date of care is left out; a reply that
 * lacks a required record throws as a whole.
 */
export function toReimbursementItems(
  reply: ReimbursementsReply | null,
  reading: Reading,
): ReimbursementItem[] {
  if (!reply?.prestations?.length) return [];
  const lastDate = reply.cleDernierePrestation.dateRemboursement;
  if (typeof lastDate !== 'string') throw new Error('cleDernierePrestation without a date');

  return reply.prestations.flatMap((prestation, key) => {
    const careDate = prestation.dateDeSoin
      ? convertInDateObject(prestation.dateDeSoin)
      : transformDateStringTo(lastDate);
    const isDate = careDate instanceof Date && !Number.isNaN(careDate.getTime());
    return isDate ? [toItem(prestation, key, careDate, reading)] : [];
  });
}

function toItem(
  prestation: PrestationRecord,
  key: number,
  careDate: Date,
  { currency, isBenefits, unnamedAct }: Reading,
): ReimbursementItem {
  const { cle, ligne, paiement, decompte } = prestation;
  const localCurrency = currency === 'locale' && ligne.locale.codeMonnaie;
  const line = localCurrency ? ligne.locale : ligne.euro;
  const paymentCurrency = isBenefits && paiement.codeMonnaie;

  return {
    key,
    picto: actIcon(cle.categorie ?? ''),
    name: capitalizeFirstLetter(cle.categorie) || unnamedAct,
    fullname: capitalizeFirstLetter(cle.libelleBOlong) || unnamedAct,
    beneficiary: capitalizeFirstLetter(prestation.prenom),
    dateString: displayDate(careDate),
    timestamp: careDate.getTime(),
    amount: amount(line.fraisReel),
    currency: localCurrency || 'EUR',
    details: {
      secu: amount(line.remboursementSecu),
      quorvane: {
        formattedValue: shareOrZero(line.remboursementQuorvane),
        value: toNumber(line.remboursementQuorvane),
      },
      resteACharge: amount(line.resteACharge),
      autre: amount(line.remboursementAutre),
      compagnie: shareOrZero(line.remboursementCompagnie),
      instanceLabel: prestation.libelleInstance ?? '',
      instanceRefused: REFUSED_INSTANCES.includes(prestation.codeInstance ?? ''),
    },
    transaction: {
      iban: paiement.iban ?? '',
      date: paiement.date ? displayDate(convertInDateObject(paiement.date, 'DD.MM.YYYY')) : '',
      mode: paiement.mode ?? '',
      amount: amount(paymentCurrency ? paiement.montant : decompte.remboursementQuorvane),
      currency: paymentCurrency || 'EUR',
    },
    dateRemboursement: displayDate(transformDateStringTo(cle.dateRemboursement)),
  };
}

const displayDate = (date: Date | string | false) => convertDate(date, 'DD-MM-YYYY', '/');

const amount = (value: Amount | undefined) => numberFormat(value, 2);

const toNumber = (value: Amount | undefined) => parseFloat(String(value));

/** A share that was not paid reads "0", not "0,00". */
const shareOrZero = (value: Amount | undefined) => (toNumber(value) > 0 ? amount(value) : 0);
