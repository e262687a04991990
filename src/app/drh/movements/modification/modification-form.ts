/*
 * Takes the request to change the cover of an employee who has been found, and sends it. The
 * choice of type and the tick for notifying the employee are turned into signals, from which the
 * help for the type and the need for an email address are derived. On saving, the raw answers and
 * the found employee go through `modificationRequest` to the service. The dirty state of `form` is
 * also read by the surrounding page, so whatever leaves on purpose has to clear it first.
 */
import {
  ChangeDetectionStrategy,
  Component,
  computed,
  effect,
  inject,
  input,
  output,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { Router } from '@angular/router';
import { NgbCalendar } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { TranslatePipe } from '@ngx-translate/core';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { ErrorService } from '@app/core/popup/error-service';
import { DateField } from '@app/ui/date-field/date-field';
import { Field } from '@app/ui/field/field';
import { FileInput } from '@app/ui/file-input/file-input';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { FormButtons } from '@app/ui/forms/form-buttons';
import { SendForm } from '@app/ui/forms/send-form';
import { emailRule } from '@app/ui/validators/custom-email-validator';
import { withoutAccentRule } from '@app/ui/validators/custom-without-accent-validator';
import { DrhFraisFormsService, type LookedUpEmployee } from '../lookup/drh-frais-forms-service';
import { modificationRequest } from './modification-request';
import { modificationTypes } from './modification-types';

const required = { nonNullable: true, validators: Validators.required } as const;

/** What is to change in the employee's cover, from when on, and what proves it. */
@Component({
  selector: 'quorvane-modification-form',
  imports: [DateField, Field, FileInput, FormButtons, ReactiveFormsModule, SendForm, TranslatePipe],
  templateUrl: './modification-form.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ModificationForm {
  readonly found = input.required<LookedUpEmployee>();
  /**
   * The page answers this by marking the request as done, which takes the form off the screen.
   */
  readonly sent = output();

  private readonly service = inject(DrhFraisFormsService);
  private readonly errors = inject(ErrorService);
  private readonly router = inject(Router);
  private readonly calendar = inject(NgbCalendar);

  /**
   * Counted in days, not calendar months, and fixed when the component is created. With today on
   * 30 November 2026 the window runs from 1 September 2026 to 28 February 2027.
   */
  protected readonly minDate = this.calendar.getPrev(this.calendar.getToday(), 'd', 90);
  protected readonly maxDate = this.calendar.getNext(this.calendar.getToday(), 'd', 90);
  protected readonly types = modificationTypes;
  readonly form = new FormGroup({
    type: new FormControl('', required),
    effectDate: new FormControl<DateFieldValue>(null, Validators.required),
    message: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, Validators.maxLength(1500)],
    }),
    files: new FormControl<RequestAttachment[]>([], { nonNullable: true }),
    notifyMe: new FormControl(false, { nonNullable: true }),
    notifyEmployee: new FormControl(false, { nonNullable: true }),
    employeeEmail: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, emailRule, withoutAccentRule],
    }),
  });

  /**
   * Without an initial value these signals are undefined until the first change, so at the start
   * no type is found and no address is asked for.
   */
  private readonly typeValue = toSignal(this.form.controls.type.valueChanges);
  private readonly notifyEmployee = toSignal(this.form.controls.notifyEmployee.valueChanges);
  protected readonly type = computed(() =>
    modificationTypes.find(({ value }) => value === this.typeValue()),
  );
  /**
   * An address in the gateway's record makes the question needless, even when the employee is to
   * be notified.
   */
  protected readonly asksForEmail = computed(
    () => !!this.notifyEmployee() && !this.found().user.email,
  );

  constructor() {
    const { employeeEmail } = this.form.controls;
    // A disabled control is left out of validation. If it stayed enabled while hidden, its
    // required rule would keep the whole form invalid with nothing on the screen to fill in.
    effect(() => (this.asksForEmail() ? employeeEmail.enable() : employeeEmail.disable()));
  }

  protected readonly save = async (): Promise<boolean> => {
    // An address stays in the request when its question leaves the screen.
    const answers = this.form.getRawValue();
    const { user, companyId } = this.found();
    // The record's own address takes precedence in there, so a typed one that was left behind
    // counts only if the record has none.
    const request = modificationRequest(user, answers, companyId);
    return this.errors.isDone(await this.service.sendModification(request));
  };

  /** The period is told in words of its own. */
  protected dateFailure(): string {
    // A missing date gives an empty text here, because only the two ends of the period have a
    // message of their own.
    const { errors } = this.form.controls.effectDate;
    if (errors?.['minDate']) return 'Date possible, 3 mois à effet rétroactif';
    return errors?.['maxDate'] ? 'Date possible, 3 mois par avance' : '';
  }

  protected reset(): void {
    // Whoever cancels need not be asked.
    this.form.markAsPristine();
    // Has to follow the line that marks the form as pristine, since `canDeactivate` of the page
    // reads its dirty state. This address carries no criteria, so nobody is looked up any more.
    void this.router.navigateByUrl('/mon-espace-drh/frais/modification');
  }
}
