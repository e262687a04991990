/*
 * Lets the user take the levy from the refund account or from one of its own. The sameBankContact
 * control decides: while it is false the held account for the levy group is shown, and switching
 * to that state starts with an empty number.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { EitherOr } from '@app/ui/either-or/either-or';
import { FoldingBlock } from '@app/ui/folding-block/folding-block';
import type { BankFields } from './bank-fields';
import type { BankHolder } from './bank-holders';
import { HeldAccount } from './held-account';

/** The account that the contribution is taken from. */
@Component({
  selector: 'quorvane-levy-form',
  imports: [EitherOr, FoldingBlock, HeldAccount, ReactiveFormsModule, TranslatePipe],
  template: `
    <quorvane-folding-block heading="membership.stepBank.title.levy" [open]="true">
      <button
        quorvaneEitherOr
        [formControl]="form().controls.sameBankContact"
        (change)="changeLevyBankContact()"
      >
        {{ 'membership.stepBank.levy.sameBankContact.' + form().value.sameBankContact | translate }}
      </button>
      @if (!form().value.sameBankContact) {
        <quorvane-held-account [form]="form().controls.levy" [holders]="holders()" />
      }
    </quorvane-folding-block>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LevyForm {
  /** The whole form: the levy may use the account for refunds. */
  readonly form = input.required<BankFields>();
  readonly holders = input.required<BankHolder[]>();

  protected changeLevyBankContact(): void {
    const { sameBankContact, levy } = this.form().controls;
    // Going back to the shared account leaves the levy group as it is; the number is emptied on
    // the next switch to a separate one.
    if (sameBankContact.value) return;
    levy.controls.bankNumber.setValue('');
    // Otherwise the empty number could show as an error before anybody has visited the field
    // again.
    levy.markAsUntouched();
  }
}
