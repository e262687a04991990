/*
 * Collects the contract, reason, date, description and files of a termination, and publishes them
 * as one value when they are confirmed. The chosen reason drives the rest: it bounds or fixes the
 * date, opens the files and narrows the list of contracts, while the chosen contract narrows the
 * reasons in turn. Every change of the form resets the published value to null, so the next step
 * cannot send outdated answers.
 */
import { ChangeDetectionStrategy, Component, computed, inject, model, output } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { UIService } from '@app/core/popup/ui-service';
import type { PickedDay } from '@app/core/reference/dates';
import { DateField } from '@app/ui/date-field/date-field';
import { Field } from '@app/ui/field/field';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { SendForm } from '@app/ui/forms/send-form';
import { InfoBulle } from '@app/ui/info-bulle/info-bulle';
import { UserContract } from '../../profile/contract/user-contract';
import { RequestFiles } from '../request-files';
import { getCancelContractMotifList, getCancelContractTypeList } from '../request-lists';
import type { Termination } from '../request-payloads';
import { annualExpiry, wishedDates } from './termination-dates';

const { maxLength, required } = Validators;
const texts = 'employeeArea.message.cancelcontract.steptwo.form.';

/** Which contract ends, why and when. */
@Component({
  selector: 'quorvane-step-two-cancel-contract',
  imports: [
    DateField,
    Field,
    InfoBulle,
    ReactiveFormsModule,
    RequestFiles,
    SendForm,
    TranslatePipe,
    UserContract,
  ],
  templateUrl: './step-two-cancel-contract.html',
  styleUrl: './step-two-cancel-contract.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepTwoCancelContract {
  /** The form as it was confirmed; any later change takes the confirmation back. */
  readonly stepTwoFormDatas = model<Termination | null>(null);
  readonly confirmStep = output();
  readonly goBack = output();

  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);

  /**
   * The files start disabled because no reason is chosen yet; changeMotif enables them for OTHER.
   */
  protected readonly stepTwoForm = inject(NonNullableFormBuilder).group({
    contractType: ['', required],
    motif: ['', required],
    cancelDate: [null as PickedDay | null, required],
    description: ['', maxLength(200)],
    files: [{ value: [] as RequestAttachment[], disabled: true }],
  });
  /**
   * Turns the form into a signal for the computed values below. valueChanges emits nothing on
   * subscription, hence the initial value.
   */
  private readonly value = toSignal(this.stepTwoForm.valueChanges, {
    initialValue: this.stepTwoForm.value,
  });
  /**
   * Kept apart so that typing a description does not recompute the dates: they depend on the
   * reason alone.
   */
  protected readonly motif = computed(() => this.value().motif);
  protected readonly dates = computed(() => wishedDates(this.motif() ?? '', new Date()));

  /** Pension contracts end with the year, or for a reason of their own. */
  protected readonly contractTypeList = computed(() =>
    getCancelContractTypeList().filter(
      ({ id }) => id !== 'PENSION_CONTRACT' || this.motif() !== 'INFRA_ANNUAL',
    ),
  );
  /**
   * The counterpart of contractTypeList: whichever of PENSION_CONTRACT and INFRA_ANNUAL is chosen
   * first removes the other from its list.
   */
  protected readonly motifList = computed(() =>
    getCancelContractMotifList().filter(
      ({ id }) => id !== 'INFRA_ANNUAL' || this.value().contractType !== 'PENSION_CONTRACT',
    ),
  );
  protected readonly motifHelp = computed(() => {
    // The result is unused: reading the signal makes the help texts rebuild when the language
    // changes.
    this.translate.currentLang();
    return ['firstcontract', 'secondcontract', 'thirdcontract']
      .map((name) => `<p>${this.translate.instant(`${texts}motif.help.${name}`)}</p>`)
      .join('');
  });

  constructor() {
    // Enabling, disabling and resetting a control emit here too, so changeMotif also takes the
    // confirmation back.
    this.stepTwoForm.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.stepTwoFormDatas.set(null));
  }

  /**
   * Adapts the date and the files to the reason just chosen. A date picked for another reason is
   * dropped, as its bounds may differ.
   */
  protected changeMotif(): void {
    const { cancelDate, motif, files } = this.stepTwoForm.controls;
    if (motif.value === 'OTHER') files.enable();
    else files.disable();
    cancelDate.reset();
    // ANNUAL may have disabled the field before, and reset does not enable it again.
    cancelDate.enable();
    if (motif.value !== 'ANNUAL') return;

    const today = new Date();
    // The date is fixed, not chosen: 31 December of this year until October, of next year from
    // November on. On 5 November 2024 it is 31 December 2025, and the alert below names 2024.
    cancelDate.setValue(annualExpiry(today));
    cancelDate.disable();
    // In December nobody expects this year's end any more.
    if (today.getMonth() === 10) {
      const popup = `${texts}date.tooshortpopup.`;
      this.ui.showAlert(
        this.translate.instant(`${popup}title`),
        this.translate.instant(`${popup}message`, { year: today.getFullYear() }),
      );
    }
  }

  protected readonly save = async (): Promise<boolean> => {
    // The raw value is needed for the date, which ANNUAL disables and which form.value would
    // therefore leave out. The files are read from form.value for the opposite reason: when
    // disabled they are missing there, and the default sends an empty list even if some were added
    // under OTHER.
    const value = this.stepTwoForm.getRawValue();
    const { files = [] } = this.stepTwoForm.value;
    this.stepTwoFormDatas.set({ ...value, cancelDate: value.cancelDate!, files });
    return true;
  };

  /** What was typed stays, but has to be confirmed again. */
  protected leave(): void {
    this.stepTwoFormDatas.set(null);
    this.goBack.emit();
  }
}
