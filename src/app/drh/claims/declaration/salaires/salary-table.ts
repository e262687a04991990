/*
 * Keeps a form control for each amount of each month, adds the columns up, and lets every total be
 * corrected. The controls outlive a change of months: they are stored by month, or by column and
 * total, and `rows` and `corrections` pick the ones that fit. `cells` hands these to the parent
 * form as one array, and `values` reads them when the declaration is sent. What a control holds is
 * no signal, so the sums are worked out from the controls whenever they are asked for.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
} from '@angular/core';
import { FormArray, FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { UtilsService } from '@app/core/reference/utils-service';
import { writeAmount } from '@app/core/reference/write-amount';
import { Field } from '@app/ui/field/field';
import { AmountField, type AmountFieldValue } from '@app/ui/forms/amount-field';
import type { SalaireMensuel } from '../declaration-sinistre';
import { type SalaryMonth, columnTotals, salaryColumns } from './salary-months';

const amountCell = () => new FormControl<AmountFieldValue>(null);

/**
 * An empty cell, or one whose value is not a number, gives null. The callers make 0 of it in a
 * month, and the column's total in a correction.
 */
const amountIn = ({ value }: FormControl<AmountFieldValue>) =>
  typeof value === 'number' ? value : null;

/** The salaries month by month, with their totals, which can be corrected. */
@Component({
  selector: 'quorvane-salary-table',
  imports: [AmountField, Field, ReactiveFormsModule, TranslatePipe],
  templateUrl: './salary-table.html',
  styleUrl: './salary-table.scss',
  host: { '(keydown.enter)': 'goDown($event)' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SalaryTable {
  readonly months = input.required<readonly SalaryMonth[]>();

  private readonly translate = inject(TranslateService);
  private readonly utils = inject(UtilsService);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly columns = salaryColumns;
  private readonly language = computed(() => this.translate.currentLang() ?? 'fr');
  protected readonly labels = computed(() => {
    // Read only to be tracked, so that the labels are made again when the language changes.
    this.language();
    return this.months().map(({ year, month }) => `${this.utils.getMonthName(month)} ${year}`);
  });
  protected readonly titles = computed(() => {
    this.language();
    return salaryColumns.map(({ title, detail }) => `${this.text(title)} ${this.text(detail)}`);
  });

  /** By month, so that a stop date may be corrected, and corrected back. */
  private readonly typed: Record<string, ReturnType<typeof amountCell>[]> = {};
  /**
   * One disabled control stands in every place where a fixed salary does not count, and adds 0 to
   * the total. With period 03 these are 18 places: two fixed columns in nine of twelve months.
   */
  private readonly closed = new FormControl<AmountFieldValue>({ value: 0, disabled: true });
  protected readonly rows = computed(() =>
    this.months().map(({ year, month, countsFixedSalary }) => {
      // All four controls are made even where the fixed ones stay closed, so a fixed amount is
      // still there if another period closes its cell and a later one opens it again.
      const cells = (this.typed[`${year}-${month}`] ??= salaryColumns.map(amountCell));
      return cells.map((cell, column) =>
        countsFixedSalary || !salaryColumns[column].isFixed ? cell : this.closed,
      );
    }),
  );
  /** By column, and by the total that each corrects: other months may come, and go again. */
  private readonly corrected = salaryColumns.map((): Record<number, FormControl> => ({}));
  /**
   * Typing does not run this again, as only `rows` is tracked. When the months change, the new
   * total looks up its own correction: 5200 typed for a total of 5000 is gone at 4000, and back
   * once the total is 5000 again.
   */
  protected readonly corrections = computed(() =>
    this.totals().map((total, column) => (this.corrected[column][total] ??= amountCell())),
  );
  /** All that can be typed into. */
  readonly cells = computed(() => new FormArray([...this.rows().flat(), ...this.corrections()]));

  /** The table as it is declared. */
  values(): { salaires: SalaireMensuel[]; total: SalaireMensuel; correction: SalaireMensuel } {
    // The amounts have to stand in the order of `salaryColumns`, which gives each its field name.
    const row = (libelle: string, amounts: readonly number[], isEditable: boolean) =>
      ({
        libelle,
        ...Object.fromEntries(salaryColumns.map(({ field }, column) => [field, amounts[column]])),
        isEditable,
      }) as SalaireMensuel;
    // These also fill the corrections that were left empty. With totals of 3000, 2400, 0 and 0 and
    // only the first corrected to 3100, the correction row says 3100, 2400, 0 and 0.
    const totals = this.totals();
    return {
      salaires: this.months().map(({ countsFixedSalary }, index) =>
        row(this.labels()[index], this.amounts()[index], countsFixedSalary),
      ),
      total: row(this.text('drh.sinisterDeclaration.totalSalaires'), totals, false),
      correction: row(
        this.text('drh.sinisterDeclaration.modificationTotalSalaire'),
        this.corrections().map((cell, column) => amountIn(cell) ?? totals[column]),
        true,
      ),
    };
  }

  protected totals(): number[] {
    return columnTotals(this.amounts());
  }

  private amounts(): number[][] {
    return this.rows().map((cells) => cells.map((cell) => amountIn(cell) ?? 0));
  }

  protected written(amount: number): string {
    return writeAmount(amount, this.language());
  }

  /** What is typed makes another total. */
  protected dropCorrection(column: number): void {
    // The cell on screen stays the same control, but is emptied and filed under the new total.
    // Corrections of the column's earlier totals are forgotten with the old record.
    const correction = this.corrections()[column];
    correction.reset();
    this.corrected[column] = { [this.totals()[column]]: correction };
  }

  /** Leads on in the column: the form is only sent by its button. */
  protected goDown(event: Event): void {
    event.preventDefault();
    const field = event.target as HTMLElement;
    // `cellIndex` counts from 0, `nth-child` from 1.
    const place = field.closest('td')!.cellIndex + 1;
    // Closed cells are not enabled and are passed over. After the last field of the column nothing
    // is found, and the focus stays.
    const column = this.element.querySelectorAll<HTMLElement>(`td:nth-child(${place}) :enabled`);
    [...column].find((_, index) => column[index - 1] === field)?.focus();
  }

  private text(key: string): string {
    return this.translate.instant(key);
  }
}
