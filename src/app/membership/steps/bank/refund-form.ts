/*
 * Holds the logic behind the refund template: the main account with its possible holders, and a
 * group of bank fields for a beneficiary with a separate account. The groups are found by the
 * beneficiary's type code, and switching one on fills it in from the person's civility.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { AppConstants } from '@app/core/reference/app-constants';
import type { MembershipBeneficiary } from '@app/records/enrolment/membership-user';
import { Bank } from '@app/ui/bank/bank';
import { FoldingBlock } from '@app/ui/folding-block/folding-block';
import { InfoButton } from '@app/ui/info-button/info-button';
import { insuresAbroad } from '../../step/insures-abroad';
import { readerWords } from '../../step/reader-words';
import type { RefundFields } from './bank-fields';
import type { BankHolder } from './bank-holders';
import { HeldAccount } from './held-account';

/** The account for refunds, and those of the beneficiaries who have their own. */
@Component({
  selector: 'quorvane-refund-form',
  imports: [Bank, FoldingBlock, HeldAccount, InfoButton, ReactiveFormsModule, TranslatePipe],
  templateUrl: './refund-form.html',
  styleUrl: './refund-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RefundForm {
  readonly form = input.required<RefundFields>();
  readonly holders = input.required<BankHolder[]>();
  readonly beneficiaries = input.required<MembershipBeneficiary[]>();

  private readonly platform = inject(PlatformService);
  protected readonly words = readerWords();
  protected readonly isBenefits = this.platform.isBenefits();
  /** The accounts of people abroad are taken, also where HR enrols them. */
  protected readonly isAbroad = insuresAbroad();
  /**
   * The HR platform has the sentence itself here, the other platforms a translation key.
   */
  protected readonly question = this.platform.isDrhPlatform()
    ? 'Parmi les bénéficiaires, qui doit recevoir ses remboursements sur son propre compte bancaire ?'
    : 'membership.stepBank.phrase';

  /**
   * A type other than 'C' counts as a child, so a woman of type 'C' gives
   * membership.stepBank.refundBeneficiary.female.partner and a boy of type 'E01' ends in
   * male.children.
   */
  protected relation({ type, civility }: MembershipBeneficiary): string {
    const gender = civility.type === AppConstants.CIVILITY_TYPE_FEMALE ? 'female' : 'male';
    const relation = type === 'C' ? 'partner' : 'children';
    return `membership.stepBank.refundBeneficiary.${gender}.${relation}`;
  }

  /**
   * The type is the key of the group, so it has to be unique within the family and match the keys
   * with which the form was built.
   */
  protected accountOf({ type }: MembershipBeneficiary) {
    return this.form().controls.beneficiaryList.controls[type];
  }

  protected changeBeneficiarySpecificContact(person: MembershipBeneficiary): void {
    const account = this.accountOf(person);
    // Switching the separate account off keeps what was typed; the reset below happens when it is
    // switched on.
    if (!account.value.hasSpecificContact) return;
    account.patchValue({ accountFullname: person.civility.fullname, bankNumber: '' });
    account.markAsUntouched();
  }
}
