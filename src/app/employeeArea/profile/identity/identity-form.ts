/*
 * Edits the member's address, contact and refund account and sends them as two requests, the
 * account first and the personal part after it. `saved` is the baseline: it starts as a reading of
 * the freshly built form and moves on part by part as each request succeeds. `read()` merges the
 * fields with that baseline, and both `save` and `hasUnsaved` rely on it, so a retry after a half
 * success and the question about unsaved changes agree on what is still open. Cancelling and
 * finishing both lead to the overview, which learns through the navigation's `info` whether to
 * confirm a change.
 */
import { LowerCasePipe } from '@angular/common';
import type { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { serverErrorBody } from '@app/core/http/server-error-body';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { failure } from '@app/core/reference/failure';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { selectMember } from '@app/records/store/user-slice';
import { Address } from '@app/ui/address/address';
import { Bank } from '@app/ui/bank/bank';
import { EitherOr } from '@app/ui/either-or/either-or';
import { Field } from '@app/ui/field/field';
import { ask } from '@app/ui/forms/ask';
import { FormButtons } from '@app/ui/forms/form-buttons';
import { SendForm } from '@app/ui/forms/send-form';
import { PhoneForm } from '@app/ui/phone/phone-form';
import {
  type Identity,
  identityFields,
  judgeTouched,
  keepUntouched,
  passUntouched,
  readIdentity,
} from './identity-fields';
import { LevyAccount } from './levy-account';
import { holderName, refundHolders } from './refund-holders';

/**
 * The HTTP status on which `tellOfAccount` marks the IBAN field; other failures go to the general
 * error handling.
 */
const refused = 400;

/** What the overview is told after a change. */
export const CHANGES_SAVED = 'changes saved';

/** Changes address, contact and refund account; the back office takes the account by itself. */
@Component({
  selector: 'quorvane-identity-form',
  imports: [
    Address,
    Bank,
    EitherOr,
    Field,
    FormButtons,
    LevyAccount,
    LowerCasePipe,
    PhoneForm,
    ReactiveFormsModule,
    SendForm,
    TranslatePipe,
  ],
  templateUrl: './identity-form.html',
  styleUrl: './identity-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class IdentityForm {
  private readonly router = inject(Router);
  private readonly users = inject(EmployeeAreaUserService);
  private readonly errors = inject(ErrorService);
  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);
  protected readonly isBenefits = inject(PlatformService).isBenefits();

  /** The member as the form was opened: no page of the area opens without. */
  private readonly member = inject(Store).selectSignal(selectMember)()!;
  protected readonly user = this.member.user;
  /**
   * Computed once, from the member as the form was opened: a later change in the store does not
   * alter the choice.
   */
  protected readonly holders = refundHolders(this.member);
  protected readonly form = identityFields(this.member, this.isBenefits);
  /** What the back office has by now: each try sends only what differs from it. */
  private readonly saved = readIdentity(this.form, this.member, this.isBenefits);
  /**
   * The holder whose name was last put or typed into the name field. `nameHolder` leaves it alone
   * while a holder with a known name is selected.
   */
  private namedHolder = this.form.controls.refund.controls.accountType.value;
  protected readonly isPartlySaved = signal(false);
  /**
   * Stays true once a try has saved something, whereas `isPartlySaved` is cleared at the start of
   * each try.
   */
  protected hasSaved = false;
  protected readonly passUntouched = passUntouched;

  protected readonly save = async (): Promise<boolean> => {
    this.isPartlySaved.set(false);
    // Read once, before the first request: what becomes the baseline is then what was sent, even
    // if a field changes while an answer is awaited.
    const { refund, person } = this.read();

    // A refused account does not stop the address from being sent: both results are weighed
    // together further down.
    const account = await this.users.updateIBAN(this.saved.refund, refund);
    // The baseline moves only on success. A failed account still differs from it and goes out
    // again with the next try, while a saved one does not.
    if (account.success) this.saved.refund = refund;
    else this.tellOfAccount(account.data as HttpErrorResponse);

    const rest = await this.users.updateAddress(this.saved.person, person);
    if (this.errors.isDone(rest)) this.saved.person = person;

    // A part that nobody had changed succeeds without data.
    const savesSome = [account, rest].some(({ success, data }) => success && !!data);
    this.hasSaved ||= savesSome;
    if (account.success && rest.success) return true;
    // Account saved with data and address failed gives true here; account refused and address
    // unchanged gives false, as the address succeeds without data.
    this.isPartlySaved.set(savesSome);
    return false;
  };

  /**
   * Answers true whatever the two passes find, so the result is no verdict on the fields.
   */
  protected readonly judge = (): boolean => {
    passUntouched(this.form);
    judgeTouched(this.form);
    return true;
  };

  /** Whether the back office lacks something that stands in the form. */
  hasUnsaved(): boolean {
    // Compares as text, so the order of keys counts, and a key set to undefined equals a missing
    // one.
    return JSON.stringify(this.read()) !== JSON.stringify(this.saved);
  }

  private read(): Identity {
    const typed = readIdentity(this.form, this.member, this.isBenefits);
    return keepUntouched(this.form, typed, this.saved);
  }

  private tellOfAccount(failed: HttpErrorResponse): void {
    if (failed.status !== refused) return this.errors.httpError(failed);
    // Errors set by hand last until Angular validates the control again, so the next edit of the
    // IBAN takes this one away.
    this.form.controls.refund.controls.bankNumber.setErrors(failure('ibanValidator'));
    this.ui.showAlert(
      serverErrorBody(failed).message ?? '',
      this.translate.instant(
        'Impossible de mettre à jour votre IBAN. Veuillez vérifier le format...',
      ),
    );
  }

  protected cancel(): void {
    // Comes before the navigation because `Identity.canDeactivate` asks `hasUnsaved`, which would
    // still see the discarded entries.
    this.form.reset();
    this.showOverview();
  }

  /** Unlike `state`, `info` is gone after a reload or Back. */
  protected showOverview(isSaved = false): void {
    // Without a save `info` is false, which the strict comparison in `Identity` does not take for
    // `CHANGES_SAVED`.
    void this.router.navigateByUrl('/mon-espace/mon-identite', {
      info: isSaved && CHANGES_SAVED,
    });
  }

  /** A typed name stays with the holder that it was typed for. */
  protected nameHolder(): void {
    // Opened on "other" with its name filled in, a switch to the joint account empties the field,
    // and going back to "other" restores the default name. A detour through the insured, whose
    // name is known, returns early and leaves field and `namedHolder` as they were.
    const { accountType, accountFullname } = this.form.controls.refund.controls;
    const holder = accountType.value;
    if (holder === this.namedHolder || holderName(holder, this.member)) return;
    this.namedHolder = holder;
    accountFullname.setValue(
      holder === accountType.defaultValue ? accountFullname.defaultValue : '',
    );
  }

  protected switchSecondAddress(): void {
    const { hasSecondAddress, secondAddress } = this.form.controls;
    ask(secondAddress, hasSecondAddress.value);
    // The checkbox dirties its own control and the form above it, but not this sibling group;
    // without the mark, switching the address on or off would leave the group pristine.
    secondAddress.markAsDirty();
  }
}
