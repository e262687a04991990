/*
 * Turns one reimbursed act into a list of amounts and a message on how the plan paid or why it did
 * not. Both are computed from `prestation`, so another act renews them together. The message
 * depends first on the plan's share: exactly zero leads to the reason, anything else to the
 * payment mode.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import type { ReimbursementItem } from '@app/records/store/reimbursement-list';
import { SidePanel } from '@app/ui/side-panel/side-panel';
import { SvgIcon } from '@app/ui/svg-icon/svg-icon';
import { currencySymbol } from './currency-symbol';
import { maskIban } from './mask-iban';

/** Who paid what of one act, and how the plan's share reached the member. */
@Component({
  selector: 'quorvane-refund-detail',
  imports: [SidePanel, SvgIcon, TranslatePipe],
  templateUrl: './refund-detail.html',
  styleUrl: './refund-detail.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RefundDetail {
  readonly prestation = input.required<ReimbursementItem>();
  readonly modal = input(false);
  /** False when the member closes the modal. */
  readonly showDetailModal = output<boolean>();

  private readonly translate = inject(TranslateService);
  protected readonly isBenefitsUser = inject(PlatformService).isBenefits();
  protected readonly symbol = currencySymbol;

  /**
   * `isLeft` looks for a digit from 1 to 9, which works on formatted text whatever its separator:
   * "0,00" gives false, "12,50" true, and a missing amount false.
   */
  protected readonly amounts = computed(() => {
    const { amount, details } = this.prestation();
    return [
      { label: 'employeeArea.refund.details.paiement.expense', amount, isMain: true },
      { label: 'employeeArea.refund.details.refundSocialSecurity', amount: details.secu },
      { label: 'employeeArea.refund.details.otherMutuelle', amount: details.autre },
      {
        label: 'employeeArea.refund.details.refundBrand',
        amount: this.isBenefitsUser ? details.compagnie : details.quorvane.formattedValue,
        isMain: true,
      },
      {
        label: 'employeeArea.refund.details.remains',
        amount: details.resteACharge,
        isLeft: /[1-9]/.test(String(details.resteACharge)),
      },
    ];
  });

  /** Why the plan paid nothing, or how it paid; nothing when it paid nothing and says no reason. */
  protected readonly message = computed(() => {
    const { instanceLabel, quorvane } = this.prestation().details;
    // Only an exact 0 counts as unpaid; NaN passes this test and gets a payment message.
    if (quorvane.value !== 0) return this.parseReimbursementMessage();
    // An empty label is returned as it is, which leaves the message empty.
    return instanceLabel && this.refusal(instanceLabel);
  });

  protected closeDetailModal(): void {
    // Only reports the wish to close; `modal` is an input, so the parent has to change it.
    this.showDetailModal.emit(false);
  }

  private parseReimbursementMessage(): string {
    const { mode, amount, currency, date, iban } = this.prestation().transaction;
    const text = 'employeeArea.refund.details.paiement.';
    if (mode === 'C') return this.translate.instant(`${text}check`);
    // Catches an empty or unknown mode too, so the lines below deal with transfers only.
    if (mode !== 'V') return this.translate.instant(`${text}thirdParty`);
    const account = maskIban(iban);
    // `value` is the transaction's amount, not the share in `details`, and the account number
    // enters the text already masked.
    return this.translate.instant(`${text}virement`, { value: amount, currency, date, account });
  }

  private refusal(reason: string): string {
    const outcome = this.prestation().details.instanceRefused ? 'null' : 'partial';
    const text = this.translate.instant(`employeeArea.refund.details.paiement.quorvane.${outcome}`);
    // `instant` returns the key when a translation is missing, so the reason stands alone only
    // where the translation exists and is empty.
    return text ? `${text} : ${reason}` : reason;
  }
}
