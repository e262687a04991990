/*
 * Holds the data behind the whole enrolment summary and loads what the enrolment itself lacks: the
 * product and the names of the health-insurance funds. Both loads take the `enrolment` input as
 * their source. Fund names flow into the computed `settings`, which also carries the language and
 * the rules for what is displayed, while a failed product load brings up an alert that leads back
 * to step 1. The two loads are separate, so missing fund names do not cause that alert.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { SessionOver } from '@app/core/http/session-over';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { UIService } from '@app/core/popup/ui-service';
import { ContractService } from '@app/core/reference/contract-service';
import { convertDate } from '@app/core/reference/dates';
import { SocialSecurityService } from '@app/core/reference/social-security-service';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { MembershipAreaService } from '@app/records/enrolment/membership-area-service';
import { stepAddress } from '@app/records/enrolment/membership-steps';
import type { MembershipUserPayload } from '@app/records/enrolment/membership-user';
import { readerWords } from '../../../step/reader-words';
import { BankBlock } from './bank-block';
import { BeneficiaryBlock } from './beneficiary-block';
import { IdentityBlock } from './identity-block';
import { MutuelleBlock } from './mutuelle-block';
import type { SummarySettings } from './summary-section';

/** Everything that an enrolment says, to read, with the ways back to where it is entered. */
@Component({
  selector: 'quorvane-enrolment-summary',
  imports: [BankBlock, BeneficiaryBlock, IdentityBlock, MutuelleBlock],
  templateUrl: './enrolment-summary.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EnrolmentSummary {
  readonly enrolment = input.required<MembershipUserPayload>();
  /** The login of the enrolling employee. */
  readonly employeeId = input.required<string>();

  private readonly contracts = inject(ContractService);
  private readonly funds = inject(SocialSecurityService);
  private readonly areaService = inject(MembershipAreaService);
  private readonly translate = inject(TranslateService);
  private readonly ui = inject(UIService);
  private readonly router = inject(Router);
  private readonly isHr = inject(PlatformService).isDrhPlatform();
  private readonly isBenefitsUser = inject(PlatformService).isBenefits();
  private readonly words = readerWords();
  private readonly company = inject(DrhHierarchyService).getCurrentHierarchy();

  protected readonly hiddenPrices = computed(() =>
    this.areaService.hasHiddenPrices(this.enrolment().user.contract.idHierarchy),
  );
  protected readonly product = screenLoad(
    this.enrolment,
    (enrolment) => this.getProduct(enrolment),
    {
      spinner: false,
      quiet: true,
    },
  );
  /**
   * For a benefits user the source is undefined instead of the enrolment. Without an answer,
   * `settings` falls back on an empty table of names.
   */
  private readonly fundNames = screenLoad(
    () => (this.isBenefitsUser ? undefined : this.enrolment()),
    (enrolment) => this.getFundNames(enrolment),
    { spinner: false },
  );
  /**
   * `hasFunds` follows the company's `isBenefits` on the HR platform and the signed-in user's
   * elsewhere. With no current company on the HR platform the optional chain gives undefined, so
   * `hasFunds` is true.
   */
  protected readonly settings = computed((): SummarySettings => {
    const language = this.translate.currentLang() ?? undefined;
    return {
      language,
      isBenefitsUser: this.isBenefitsUser,
      hasFunds: !(this.isHr ? this.company?.isBenefits : this.isBenefitsUser),
      fundNames: this.fundNames.answer() ?? {},
      // The key goes through `this.words` first, and its result is what gets translated, so the
      // section builders receive finished text.
      words: (key) => this.translate.instant(this.words(key), {}, language),
    };
  });

  constructor() {
    effect(() => {
      if (this.product.state() === 'failed') this.askForProduct();
    });
  }

  private async getProduct({ user, beneficiaryList }: MembershipUserPayload) {
    // Splits the family by type: with a partner and two children, `birthdates(true)` holds one
    // date and `birthdates(false)` two. Without a partner, `birthdates(true)[0]` is undefined and
    // an empty string is sent instead.
    const birthdates = (isPartner: boolean) =>
      beneficiaryList
        .filter(({ type }) => (type === 'C') === isPartner)
        .map(({ civility }) => convertDate(civility.birthdate, 'YYYY-MM-DD', '-'));
    const { contract, data } = await this.contracts.getById(
      this.employeeId(),
      user.civility.birthdate,
      birthdates(true)[0] ?? '',
      birthdates(false),
      user.contract.contractId,
    );
    // Nobody is asked for a product whose session is over.
    const isDone = !!contract || data instanceof SessionOver;
    // An ended session is reported as a success without a contract, which keeps the effect in the
    // constructor from raising its alert.
    return isDone ? { success: true as const, data: contract } : { success: false as const };
  }

  /** A fund whose name cannot be had shows by its code alone. */
  private async getFundNames({ user, beneficiaryList }: MembershipUserPayload) {
    // The set asks once for a fund that several members of the family share, and people without a
    // fund code are dropped.
    const codes = new Set([user, ...beneficiaryList].map(({ cam }) => cam.number).filter(Boolean));
    const names = [...codes].map(async (code) => {
      const { success, data } = await this.funds.getLabel(code);
      // Regime '01' and label 'CPAM DE PARIS' give '01 - CPAM DE PARIS'. An unsuccessful answer or
      // one without a label gives '', which `line` later leaves out beside the code.
      return [code, success && data?.libelle ? `${data.regime} - ${data.libelle}` : ''];
    });
    return {
      success: true as const,
      data: Object.fromEntries(await Promise.all(names)) as Record<string, string>,
    };
  }

  /** The family or the company's offer has changed since the product was chosen. */
  private askForProduct(): void {
    const text = (key: string): string => this.translate.instant(this.words(key));
    this.ui.showAlertBis(
      text('error.title'),
      text('membership.stepValidation.error.produit'),
      text('membership.stepValidation.error.produit.redirect'),
      () => void this.router.navigateByUrl(stepAddress(1, this.employeeId(), this.isHr)),
    );
  }
}
