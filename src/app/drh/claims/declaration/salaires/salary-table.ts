import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  linkedSignal,
} from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { readAmount } from '@app/core/reference/read-amount';
import { UtilsService } from '@app/core/reference/utils-service';
import { writeAmount } from '@app/core/reference/write-amount';
import { SelectAll } from '@app/ui/forms/select-all';
import type { SalaireMensuel } from '../declaration-sinistre';
import { type SalaryMonth, columnTotals, salaryColumns } from './salary-months';

const noAmounts = salaryColumns.map(() => 0);

/** The salaries month by month, with their totals, which can be corrected. */
@Component({
  selector: 'quorvane-salary-table',
  imports: [SelectAll, TranslatePipe],
  templateUrl: './salary-table.html',
  styleUrl: './salary-table.scss',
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
    this.language();
    return this.months().map(({ year, month }) => `${this.utils.getMonthName(month)} ${year}`);
  });
  protected readonly titles = computed(() => {
    this.language();
    return salaryColumns.map(({ title, detail }) => `${this.text(title)} ${this.text(detail)}`);
  });
  /** Each stays with its month when the stop date is corrected, unless it counts no longer. */
  protected readonly amounts = linkedSignal<readonly SalaryMonth[], (readonly number[])[]>({
    source: this.months,
    computation: (months, former) =>
      months.map(({ year, month }, row) => {
        const isSame = (other: SalaryMonth) => other.year === year && other.month === month;
        const known = former?.value[former.source.findIndex(isSame)] ?? noAmounts;
        return known.map((amount, column) => (this.isOpen(row, column) ? amount : 0));
      }),
  });
  protected readonly totals = computed(() => columnTotals(this.amounts()));
  /** A total of its own stands until its column changes. */
  protected readonly corrections = linkedSignal<number[], number[]>({
    source: this.totals,
    computation: (totals, previous) =>
      totals.map((total, column) =>
        previous && previous.source[column] === total ? previous.value[column] : total,
      ),
  });

  /** The table as it is declared. */
  values(): { salaires: SalaireMensuel[]; total: SalaireMensuel; correction: SalaireMensuel } {
    const row = (libelle: string, amounts: readonly number[], isEditable: boolean) =>
      ({
        libelle,
        ...Object.fromEntries(salaryColumns.map(({ field }, column) => [field, amounts[column]])),
        isEditable,
      }) as SalaireMensuel;
    return {
      salaires: this.months().map(({ countsFixedSalary }, index) =>
        row(this.labels()[index], this.amounts()[index], countsFixedSalary),
      ),
      total: row(this.text('drh.sinisterDeclaration.totalSalaires'), this.totals(), false),
      correction: row(
        this.text('drh.sinisterDeclaration.modificationTotalSalaire'),
        this.corrections(),
        true,
      ),
    };
  }

  protected isOpen(row: number, column: number): boolean {
    return this.months()[row].countsFixedSalary || !salaryColumns[column].isFixed;
  }

  protected written(amount: number): string {
    return writeAmount(amount, this.language());
  }

  /** Leaves the text alone that somebody is typing; `(change)` shows how it was understood. */
  protected shown(field: HTMLInputElement, amount: number): string {
    return field.matches(':focus') ? field.value : this.written(amount);
  }

  /** An emptied correction gives way to the total. */
  protected correct(text: string, column: number): void {
    const amount = readAmount(text, this.language()) ?? this.totals()[column];
    this.corrections.update((corrections) => corrections.with(column, amount));
  }

  /** Cells that were copied from a spreadsheet go into as many cells here. */
  protected paste(
    event: ClipboardEvent,
    field: HTMLInputElement,
    row: number,
    column: number,
  ): void {
    const text = event.clipboardData?.getData('text').replace(/\r?\n$/, '') ?? '';
    if (!/[\t\n]/.test(text)) return;
    event.preventDefault();
    const cells = text.split(/\r?\n/).map((line) => line.split('\t'));
    this.setAmounts(row, column, cells);
    field.value = this.written(this.amounts()[row][column]);
  }

  /** Leads on in the column: the form is only sent by its button. */
  protected goDown(event: Event, row: number, column: number): void {
    event.preventDefault();
    const cells = this.element.querySelectorAll<HTMLInputElement>(`[data-column="${column}"]`);
    [...cells].find((cell) => Number(cell.dataset['row']) > row && !cell.disabled)?.focus();
  }

  protected setAmounts(firstRow: number, firstColumn: number, texts: string[][]): void {
    this.amounts.update((amounts) =>
      amounts.map((cells, row) =>
        cells.map((amount, column) => {
          const text = texts[row - firstRow]?.[column - firstColumn];
          if (text === undefined || !this.isOpen(row, column)) return amount;
          return readAmount(text, this.language()) ?? 0;
        }),
      ),
    );
  }

  private text(key: string): string {
    return this.translate.instant(key);
  }
}
