/*
 * Asks the back office for three sets of statistics about the signed-in member and brings the
 * amounts into the form that the charts draw. Each request carries the login from the session and
 * a period; a filter goes along only when a single person or family of acts is chosen. Refunds are
 * kept to the cent and come with the percentage paid back, while acts and plan payments are
 * rounded to whole euros. Failures are returned as results for the caller to check through
 * `success`. The service also supplies the translated choices for the filters.
 */
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { BackOffice, JSON_UTF8 } from '@app/core/http/back-office';
import type { ServiceFailure, ServiceResult, ServiceSuccess } from '@app/core/http/service-result';
import { roundTo } from '@app/core/reference/numbers';
import { SessionRecord } from '@app/core/session/session-record';
import type {
  ActFamily,
  ActStatistics,
  ComplementaryPaymentStatistics,
  RefundStatistics,
  StatisticsPeriod,
} from './statistics';

/**
 * These ids are sent as the filter and also end the translation keys of their names.
 */
const actFamilies = [
  'Dentaire',
  'Hospitalisation',
  'MedecineDeVille',
  'Optique',
  'Pharmacie',
  'Autres',
];
/**
 * The order matters: the first entry stands in when `getAllRefund` gets no period, and the expense
 * page starts with it.
 */
const periods = ['SinceBeginning', 'Last12Months', 'SinceStartOfYear'];

/**
 * The percentage stands beside `data` and exists only on success, so `success` has to be checked
 * before it is read.
 */
export type RefundResult =
  (ServiceSuccess<RefundStatistics> & { percentRefund: number }) | ServiceFailure;

/** Statistics of what the signed-in member spent and got back. */
@Injectable({ providedIn: 'root' })
export class ExpenseService {
  private readonly backOffice = inject(BackOffice);
  private readonly session = inject(SessionRecord);
  private readonly translate = inject(TranslateService);

  getActFamilyList(): ActFamily[] {
    return this.named(actFamilies, 'employeeArea.expense.actList');
  }

  /** The first one is the usual period. */
  getPeriodList(): StatisticsPeriod[] {
    return this.named(periods, 'employeeArea.expense.periodList');
  }

  /** Who paid, for one family of acts or for all of them ("all" or null). */
  async getAllRefund(
    actFamily: string | null,
    period: StatisticsPeriod | null,
  ): Promise<RefundResult> {
    // Does not go through `post` below, which turns an empty body into a failure. Here the status
    // decides, and an empty body with status 200 means that there are no amounts.
    const reply = await this.backOffice.post<Record<string, unknown> | null>(
      '/backoffice/api/statistics/reimbursements',
      {
        userId: this.userId(),
        ...(isChosen(actFamily) && { actFamily }),
        period: period?.id ?? periods[0],
      },
    );
    if (!reply.success) return reply;
    // A reply can be a success and still have another status than 200; it then becomes a failure
    // without data.
    if (reply.status !== 200) return { success: false };
    const data = readAmounts(reply.data ?? {});
    return { success: true, data, percentRefund: percentRefund(data) };
  }

  /** What the money was spent on, for one person of the family or for all ("all" or null). */
  async getAllActs(
    firstname: string | null,
    period: StatisticsPeriod,
  ): Promise<ServiceResult<ActStatistics>> {
    const result = await this.post<ActStatistics>('acts', {
      userId: this.userId(),
      ...(isChosen(firstname) && { prenom: firstname }),
      period: period.id,
    });
    if (!result.success) return result;
    const { montantTotal, depensesParActes } = result.data;
    // Without the breakdown there is nothing to chart, so the answer counts as a failure although
    // the request succeeded. What did arrive is handed on as its data.
    if (!depensesParActes) return { success: false, data: result.data };
    return {
      success: true,
      data: {
        ...result.data,
        montantTotal: wholeEuros(montantTotal),
        depensesParActes: inWholeEuros(depensesParActes),
      },
    };
  }

  /** Whom the complementary plan paid: the member, or professionals directly. */
  async getStatsQuorvane(
    period: StatisticsPeriod,
  ): Promise<ServiceResult<ComplementaryPaymentStatistics>> {
    const result = await this.post<ComplementaryPaymentStatistics>('quorvane', {
      userId: this.userId(),
      period: period.id,
    });
    return result.success ? { success: true, data: inWholeEuros(result.data) } : result;
  }

  /**
   * Narrows the reply to two cases, so that callers never meet a success whose data is null.
   */
  private async post<Statistics extends object>(name: string, body: object) {
    const result = await this.backOffice.post<Statistics | null>(
      `/backoffice/api/statistics/${name}`,
      body,
      { contentType: JSON_UTF8 },
    );
    if (!result.success) return result;
    const { data } = result;
    return data ? { success: true as const, data } : { success: false as const };
  }

  /**
   * Read for each request and not kept in a field, since this service lives as long as the
   * application and the login may change meanwhile.
   */
  private userId(): string | undefined {
    return this.session.readSession().login;
  }

  private named(ids: string[], texts: string): { id: string; name: string }[] {
    return ids.map((id) => ({ id, name: this.translate.instant(`${texts}.${id}`) }));
  }
}

/**
 * When this is false, the spread in the request body adds nothing, so the key is absent rather
 * than null.
 */
const isChosen = (filter: string | null) => filter !== null && filter !== 'all';

/** The amounts of an answer to the cent; what is no number is left out. */
function readAmounts(answer: Record<string, unknown>): RefundStatistics {
  // The type is tested before the conversion because Number(null) and Number('') are both 0 and
  // would pass for real amounts. Text such as "x" becomes NaN and falls to the last filter;
  // "20.456" ends as 20.46.
  const amounts = Object.entries(answer)
    .filter(([, value]) => typeof value === 'number' || (typeof value === 'string' && value.trim()))
    .map(([name, value]) => [name, roundTo(2, Number(value))] as const)
    .filter(([, amount]) => Number.isFinite(amount));
  return Object.fromEntries(amounts);
}

/** The share of the spending that somebody paid back. Who spent nothing lacks nothing. */
function percentRefund(statistics: RefundStatistics): number {
  const { montantTotal, quorvane = 0, autreComplementaire = 0, securiteSociale = 0 } = statistics;
  const sum = Object.values(statistics).reduce(
    (total: number, amount: number) => total + amount,
    0,
  );
  // Also keeps the division below from a total that is zero or missing: { montantTotal: 0,
  // resteACharge: 12 } gives 100.
  if (!montantTotal || sum <= 0) return 100;
  // What is left is worked out from the three payers, not taken from `resteACharge`. With a total
  // of 200 and 60 from `quorvane`, 140 are left, or 70 percent, and the result is 30.
  const left = montantTotal - quorvane - autreComplementaire - securiteSociale;
  return Math.round(100 - (left / montantTotal) * 100);
}

/**
 * Going through text lets 10.5 and "0.49" take the same path; they become 11 and 0.
 */
const wholeEuros = (amount: unknown) => Math.round(parseFloat(String(amount)));

/**
 * Rounds every value separately, so the parts need not add up to a rounded total: 0.4 and 0.4 both
 * become 0, while their sum of 0.8 becomes 1.
 */
function inWholeEuros<Amounts extends object>(amounts: Amounts): Amounts {
  return Object.fromEntries(
    Object.entries(amounts).map(([name, amount]) => [name, wholeEuros(amount)]),
  ) as Amounts;
}
