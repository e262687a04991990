/*
 * Shows a select for the holder of an account and, below it, the bank fields of the same form
 * group. The select writes into accountType, and a change marks accountFullname as untouched, so a
 * name field visited earlier does not count as visited for the new holder.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { Bank } from '@app/ui/bank/bank';
import { Field } from '@app/ui/field/field';
import { readerWords } from '../../step/reader-words';
import type { LevyFields, RefundFields } from './bank-fields';
import type { BankHolder } from './bank-holders';

/** An account, and the choice of who holds it. */
@Component({
  selector: 'quorvane-held-account',
  imports: [Bank, Field, ReactiveFormsModule, TranslatePipe],
  template: `
    <quorvane-field label="membership.stepBank.account">
      <select
        [formControl]="form().controls.accountType"
        required
        (change)="form().controls.accountFullname.markAsUntouched()"
      >
        @for (holder of holders(); track holder.value) {
          <option [value]="holder.value">
            {{ words(holder.label) | translate }}{{ holder.fullname && ' - ' + holder.fullname }}
          </option>
        }
      </select>
    </quorvane-field>
    <quorvane-bank [bank]="form()" />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HeldAccount {
  /**
   * Refund and levy groups both fit, since the template needs no more than accountType,
   * accountFullname and what the bank fields read.
   */
  readonly form = input.required<RefundFields | LevyFields>();
  readonly holders = input.required<BankHolder[]>();

  protected readonly words = readerWords();
}
