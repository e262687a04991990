/*
 * Asks in which way the salaries are declared, and hands the answers to the function given as
 * `onSubmit`. The chosen mode is read from the form as a signal, and effects follow it: they put
 * the table's cells into the form, take back the confirmation, and refuse the table where the
 * period is unknown. The amounts themselves stay with the child table. The form holds its cells
 * for their validity, and `validateForm` reads the finished rows from the table.
 */
import {
  ChangeDetectionStrategy,
  Component,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import {
  FormArray,
  type FormControl,
  NonNullableFormBuilder,
  ReactiveFormsModule,
  Validators,
} from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { Field } from '@app/ui/field/field';
import { FileInput } from '@app/ui/file-input/file-input';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import type { AmountFieldValue } from '@app/ui/forms/amount-field';
import { SendForm } from '@app/ui/forms/send-form';
import {
  type ArretTravailValues,
  type ModeDeclarationSalaires,
  type SalairesValues,
} from '../declaration-sinistre';
import { salaryMonths, salaryPeriods } from './salary-months';
import { SalaryTable } from './salary-table';

/** The salaries that the benefits are counted from, then the declaration is sent. */
@Component({
  selector: 'quorvane-salaires-form',
  imports: [Field, FileInput, ReactiveFormsModule, SalaryTable, SendForm, TranslatePipe],
  templateUrl: './salaires-form.html',
  styleUrls: ['../step-form.scss', './salaires-form.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SalairesForm {
  readonly arretTravail = input<ArretTravailValues>();
  readonly onSubmit =
    input.required<
      (values: SalairesValues, files: readonly RequestAttachment[]) => Promise<unknown>
    >();
  readonly goBack = output();

  private readonly translate = inject(TranslateService);
  private readonly errors = inject(ErrorService);

  protected readonly modes: ModeDeclarationSalaires[] = [
    'TABLEAU',
    'ENVOI_AVIS_ARRET_TRAVAIL',
    'REPORTER',
  ];
  protected readonly form = inject(NonNullableFormBuilder).group({
    modeDeclarationSalaires: ['' as ModeDeclarationSalaires | '', Validators.required],
    commentaire: '',
    confirmationExactitudeInformations: [false, Validators.requiredTrue],
    // They go out whichever way is taken last, but only where they show does a refused one hold the rest back.
    files: [{ value: [] as RequestAttachment[], disabled: true }],
    table: new FormArray<FormControl<AmountFieldValue>>([]),
  });
  /**
   * Undefined until the first choice, as `valueChanges` does not tell the starting value.
   */
  protected readonly mode = toSignal(this.form.controls.modeDeclarationSalaires.valueChanges);

  /**
   * Undefined as long as no table is rendered, hence the optional calls below.
   */
  private readonly table = viewChild(SalaryTable);
  private readonly stopDay = computed(() => this.arretTravail()?.dateArretTravail ?? '');
  /**
   * A code that is missing or not in `salaryPeriods` ends as an empty label, which the last effect
   * takes as the sign that there can be no table.
   */
  private readonly period = computed(() => this.arretTravail()?.produit.periodeSalaire ?? '');
  /** How often the table was chosen: each time it starts anew. */
  protected readonly tables = signal(0);
  protected readonly periodLabel = computed(() => salaryPeriods[this.period()]?.label ?? '');
  protected readonly months = computed(() =>
    this.stopDay() ? salaryMonths(this.stopDay(), this.period()) : [],
  );

  constructor() {
    // The cells are made anew when the months change, so the form has to be given the new array
    // each time. In any other mode an empty array takes its place, and a wrong amount in a table
    // that is not chosen cannot hold the form back.
    effect(() => {
      const cells = this.mode() === 'TABLEAU' && this.table()?.cells();
      // Replacing a control sets off the form's events. Signals that are read on the way must not
      // become dependencies of this effect.
      untracked(() => this.form.setControl('table', cells || new FormArray<FormControl>([])));
    });
    // It speaks of the stop date, and of amounts that may have left with their months.
    effect(() => {
      // These two are read only to be tracked: other months, or a table chosen anew, run the
      // effect.
      this.months();
      this.tables();
      this.form.controls.confirmationExactitudeInformations.reset();
    });
    effect(() => {
      // As long as the stoppage has not come in, the label is empty too, and that is no error. The
      // reset below sets the mode to '', so the effect runs once more and ends here: one message
      // for each refused choice.
      if (this.mode() !== 'TABLEAU' || !this.arretTravail() || this.periodLabel()) return;
      const key = 'drh.sinisterDeclaration.typePeriodeDeclarationSalaires';
      this.errors.showError(
        this.translate.instant(`${key}.title`),
        this.translate.instant(`${key}.template`),
      );
      // Without a table, the salaries have to be told in another way.
      this.form.controls.modeDeclarationSalaires.reset();
    });
  }

  /**
   * The count goes up with each choice of the table, and through the effect above this also clears
   * the confirmation.
   */
  protected onSelectionModeDeclarationSalaire(): void {
    const { modeDeclarationSalaires, files } = this.form.controls;
    if (modeDeclarationSalaires.value === 'TABLEAU') this.tables.update((count) => count + 1);
    if (modeDeclarationSalaires.value === 'ENVOI_AVIS_ARRET_TRAVAIL') files.enable();
    else files.disable();
  }

  /** Table and files go out whichever way was taken last: here alone, hidden answers are wanted. */
  protected readonly validateForm = (): Promise<unknown> => {
    // The raw value also holds disabled controls, which `value` would leave out: files are
    // disabled in two of the three modes.
    const { modeDeclarationSalaires, files, commentaire, confirmationExactitudeInformations } =
      this.form.getRawValue();
    // With no table rendered, the salaries go out as an empty list and both totals as null.
    const table = this.table()?.values();
    return this.onSubmit()(
      {
        commentaire,
        confirmationExactitudeInformations,
        modeDeclarationSalaires: modeDeclarationSalaires as ModeDeclarationSalaires,
        salaires: table?.salaires ?? [],
        totalSalaires: table?.total ?? null,
        modificationTotalSalaire: table?.correction ?? null,
      },
      files,
    );
  };
}
