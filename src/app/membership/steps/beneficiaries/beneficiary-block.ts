/*
 * Saves one partner or child and tracks whether that person is confirmed. Validation withdraws an
 * earlier confirmation, sends the entry and reports whether the form is saved as it stands;
 * confirming then marks the entry, folds it and tells the parent. The isConfirmed and isOpen
 * signals belong to the entry, so the parent that supplied it sees the same state.
 */
import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ErrorService } from '@app/core/popup/error-service';
import { MembershipSaveService } from '@app/records/enrolment/membership-save-service';
import { FoldingBlock } from '@app/ui/folding-block/folding-block';
import { SendForm } from '@app/ui/forms/send-form';
import { saveTyped } from '../../step/save-typed';
import { StepConfirmation } from '../../step/step-confirmation';
import { type ChildEntry, type PartnerEntry, readEntry } from './beneficiary-entry';

/** The block of one person, around the fields. It is saved by itself. */
@Component({
  selector: 'quorvane-beneficiary-block',
  imports: [FoldingBlock, ReactiveFormsModule, SendForm, StepConfirmation],
  templateUrl: './beneficiary-block.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BeneficiaryBlock {
  readonly entry = input.required<PartnerEntry | ChildEntry>();
  readonly heading = input.required<string>();
  /** The login for the call. */
  readonly employeeId = input.required<string>();
  /** Asked first; a no is explained by the step. */
  readonly canValidate = input.required<() => boolean>();
  readonly confirmed = output();

  private readonly saving = inject(MembershipSaveService);
  private readonly errors = inject(ErrorService);

  protected fullname(): string {
    // Read from the form, so the name follows the typing; the trim gives an empty string while
    // both parts are blank.
    const { firstname, lastname } = this.entry().form.controls.civility.controls;
    return `${firstname.value} ${lastname.value}`.trim();
  }

  protected readonly validate = async (): Promise<boolean> => {
    // Taken once, so the call and the checks after it concern the same person even if the input
    // changes meanwhile.
    const entry = this.entry();
    const { form, person, isConfirmed } = entry;
    isConfirmed.set(false);
    const isSaved = await saveTyped(form, async () =>
      this.errors.isDone(
        await this.saving.addBeneficiary(this.employeeId(), readEntry(entry), person.type),
      ),
    );
    // Pristine is checked after the wait: an edit made during the call leaves the form dirty, and
    // the answer is then false although the call succeeded.
    return isSaved && form.pristine;
  };

  protected confirm(): void {
    this.entry().isConfirmed.set(true);
    this.entry().isOpen.set(false);
    // Emitted last, so a listener finds the entry already confirmed and folded.
    this.confirmed.emit();
  }
}
