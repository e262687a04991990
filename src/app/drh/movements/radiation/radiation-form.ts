/*
 * Takes the request to end an employee's cover and sends it. Each change of the form refreshes
 * `answers`; from the reason and the wish for portability come the date label, the period and the
 * set of questions, and an effect passes that set on to the controls. Saving combines the
 * gateway's original record with the answers to the questions shown. The rules themselves are in
 * `radiationQuestions` and `radiationPeriod`, which know nothing of the form.
 */
import type { HttpErrorResponse } from '@angular/common/http';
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
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { map } from 'rxjs';
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { UserService } from '@app/core/session/user-service';
import { DateField } from '@app/ui/date-field/date-field';
import { Field } from '@app/ui/field/field';
import { ask, shownAnswers } from '@app/ui/forms/ask';
import { FormButtons } from '@app/ui/forms/form-buttons';
import { SendForm } from '@app/ui/forms/send-form';
import { emailRule } from '@app/ui/validators/custom-email-validator';
import { DrhFraisFormsService, type LookedUpEmployee } from '../lookup/drh-frais-forms-service';
import { radiationRequest } from './radiation-request';
import {
  type RadiationReason,
  dateLabelOf,
  radiationPeriod,
  radiationQuestions,
  radiationReasons,
} from './radiation-rules';

/**
 * Starts as null, which the required rule refuses; the answer "0" is a text that is not empty, so
 * it passes.
 */
const answer = () =>
  new FormControl<string | null>(null, { nonNullable: true, validators: Validators.required });

/** When and why the cover ends, and what the employee wants then. */
@Component({
  selector: 'quorvane-radiation-form',
  imports: [DateField, Field, FormButtons, ReactiveFormsModule, SendForm, TranslatePipe],
  templateUrl: './radiation-form.html',
  styleUrl: './radiation-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RadiationForm {
  readonly found = input.required<LookedUpEmployee>();
  readonly sent = output();

  private readonly service = inject(DrhFraisFormsService);
  private readonly errors = inject(ErrorService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);
  private readonly calendar = inject(NgbCalendar);
  private readonly isBenefits = inject(UserService).isBenefitsHierarchy();
  private readonly isSandrel = inject(PlatformService).isSandrel();

  readonly form = new FormGroup({
    reason: new FormControl<RadiationReason | ''>('', {
      nonNullable: true,
      validators: Validators.required,
    }),
    date: new FormControl<DateFieldValue>(null, Validators.required),
    mutationSociety: answer(),
    reasonOther: answer(),
    radiationCertificate: answer(),
    keepWarranty: answer(),
    goPortability: answer(),
    portabilityDuration: new FormControl<number | null>(null, {
      nonNullable: true,
      validators: Validators.required,
    }),
    email: new FormControl<string | null>(null, emailRule),
  });

  /**
   * Pairs of reason and translation key, in the order in which `radiationReasons` declares them.
   * Users of a benefits hierarchy are not offered `demission_legitime`.
   */
  protected readonly reasons = Object.entries(radiationReasons).filter(
    ([reason]) => !(this.isBenefits && reason === 'demission_legitime'),
  );
  /**
   * The numbers 1 to 12: the index starts at 0, hence the added 1.
   */
  protected readonly months = Array.from({ length: 12 }, (_, index) => index + 1);
  protected readonly yesOrNoQuestions = [
    { name: 'radiationCertificate', label: "L'assuré désire-t-il un certificat de radiation ?" },
    {
      name: 'keepWarranty',
      label: 'Souhaitez-vous un dossier de maintien de garantie ou un contrat individuel ?',
    },
    { name: 'goPortability', label: 'Souhaitez-vous la portabilité ANI ?' },
  ] as const;

  /**
   * The value that `valueChanges` emits lacks disabled controls, so the raw value is read instead
   * and every field is present. The initial value lets the computed signals below work before
   * anything is typed.
   */
  private readonly answers = toSignal(
    this.form.valueChanges.pipe(map(() => this.form.getRawValue())),
    { initialValue: this.form.getRawValue() },
  );
  private readonly reason = computed(() => this.answers().reason);
  protected readonly dateLabel = computed(() => dateLabelOf(this.reason()));
  /**
   * For `retraite`, with none of the three flags set, a `goPortability` of "1" also asks for the
   * duration; "0" takes that question away again.
   */
  protected readonly asked = computed(() =>
    radiationQuestions({
      reason: this.reason(),
      goPortability: this.answers().goPortability,
      isBenefits: this.isBenefits,
      isSandrel: this.isSandrel,
      dispense: this.found().user.dispense,
    }),
  );
  /**
   * A death cannot be dated in the future, so its last day is today. With today on 30 November
   * 2026, an employee who is not exempted has 30 August 2026 to 28 February 2027, and for `deces`
   * the end moves to 30 November 2026.
   */
  protected readonly period = computed(() => {
    const period = radiationPeriod(this.calendar, this.found().user);
    return this.reason() === 'deces' ? { ...period, max: this.calendar.getToday() } : period;
  });

  constructor() {
    effect(() => {
      for (const [name, isAsked] of Object.entries(this.asked())) {
        // The names returned by `radiationQuestions` have to be names of controls in this form.
        // The cast hides a mismatch from the compiler, so a question renamed in one place has to
        // be renamed in the other.
        ask(this.form.controls[name as keyof ReturnType<typeof this.asked>], isAsked);
      }
    });
  }

  protected readonly save = async (): Promise<boolean> => {
    const { originalData, companyId } = this.found();
    // The original record is needed rather than `user`, because the request passes on fields that
    // `user` does not carry.
    const request = radiationRequest(originalData, shownAnswers(this.form), companyId);
    const result = await this.service.sendRadiation(request);
    if (result.success) return true;
    // Status 409 is taken to mean that the same request was received before, so the user gets a
    // message saying so instead of the general error.
    if ((result.data as HttpErrorResponse | undefined)?.status === 409) {
      // It has arrived: nothing is lost when its page is left.
      this.form.markAsPristine();
      this.errors.showError(
        this.translate.instant('Radiation'),
        this.translate.instant('Vous avez déjà effectué cette demande.'),
      );
    } else {
      this.errors.httpError(result.data);
    }
    // Reached after both kinds of failure: a repeated request does not count as sent either.
    return false;
  };

  protected reset(): void {
    // Whoever cancels need not be asked.
    this.form.markAsPristine();
    // The page's own address has no criteria, so the employee and this form go away. The form has
    // to be pristine by then, as above.
    void this.router.navigateByUrl('/mon-espace-drh/frais/radiation');
  }
}
