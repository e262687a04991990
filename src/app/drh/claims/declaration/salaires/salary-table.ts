import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  signal,
} from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { readAmount } from '@app/core/reference/read-amount';
import { UtilsService } from '@app/core/reference/utils-service';
import { writeAmount } from '@app/core/reference/write-amount';
import { SelectAll } from '@app/ui/forms/select-all';
import type { SalaireMensuel } from '../declaration-sinistre';
import { type CellAmount, pastedAmounts } from './pasted-amounts';
import { type SalaryMonth, columnTotals, salaryColumns } from './salary-months';

const noAmounts = salaryColumns.map(() => 0);
const keyOf = ({ year, month }: SalaryMonth) => `${year}-${month}`;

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
  private readonly errors = inject(ErrorService);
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
  /** By month, so that a stop date may be corrected, and corrected back. */
  private readonly typed = signal<Record<string, readonly number[] | undefined>>({});
  protected readonly amounts = computed(() =>
    this.months().map((month, row) =>
      this.typedFor(month).map((amount, column) => (this.isOpen(row, column) ? amount : 0)),
    ),
  );
  protected readonly totals = computed(() => columnTotals(this.amounts()));
  /** By column; each stands for the total that it was typed over. */
  private readonly corrected = signal<readonly { total: number; amount: number }[]>([]);
  protected readonly corrections = computed(() =>
    this.totals().map((total, column) => {
      const correction = this.corrected()[column];
      return correction?.total === total ? correction.amount : total;
    }),
  );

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
    return this.months()[row].countsFixedSalary || !salaryColumns.at(column)?.isFixed;
  }

  protected written(amount: number): string {
    return writeAmount(amount, this.language());
  }

  /** Leaves the text alone that somebody is typing; `(change)` shows how it was understood. */
  protected shown(field: HTMLInputElement, amount: number): string {
    return field.matches(':focus') ? field.value : this.written(amount);
  }

  protected read(text: string): number | null {
    return readAmount(text, this.language());
  }

  /** Cells that were copied from a spreadsheet go into as many cells here. */
  protected paste(event: ClipboardEvent, row: number, column: number): void {
    event.preventDefault();
    const text = event.clipboardData?.getData('text') ?? '';
    const rows = pastedAmounts(text, this.language(), this.months(), row);
    const total = row === this.months().length ? (rows[row] ?? []) : null;
    if (total) this.correct(column, total);
    else this.setAmounts(0, column, rows);
    const field = event.target as HTMLInputElement;
    field.value = this.written([...this.amounts(), this.corrections()][row][column]);

    const isOpen = (at: number) => (_: CellAmount, index: number) =>
      this.isOpen(at, column + index);
    const cells = total ?? this.months().flatMap((_, at) => (rows[at] ?? []).filter(isOpen(at)));
    if (cells.length && !cells.includes(undefined)) return;
    this.errors.showError('', this.text('drh.sinisterDeclaration.salaire.notPasted'));
  }

  /** Leads on in the column: the form is only sent by its button. */
  protected goDown(event: Event, row: number, column: number): void {
    event.preventDefault();
    const cells = this.element.querySelectorAll<HTMLInputElement>(`[data-column="${column}"]`);
    [...cells].find((cell) => Number(cell.dataset['row']) > row && !cell.disabled)?.focus();
  }

  protected setAmounts(firstRow: number, firstColumn: number, rows: CellAmount[][]): void {
    const changed = this.months().map((month, row) => {
      const amounts = this.typedFor(month).map((amount, column) => {
        const cell = rows[row - firstRow]?.[column - firstColumn];
        return cell === undefined || !this.isOpen(row, column) ? amount : (cell ?? 0);
      });
      return [keyOf(month), amounts];
    });
    this.typed.update((typed) => ({ ...typed, ...Object.fromEntries(changed) }));
    // A correction leaves with its total.
    this.correct(0, this.corrections());
  }

  /** An emptied correction gives way to the total. */
  protected correct(firstColumn: number, amounts: CellAmount[]): void {
    this.corrected.update((corrected) =>
      this.totals().map((total, column) => {
        const amount = amounts[column - firstColumn];
        return amount === undefined ? corrected[column] : { total, amount: amount ?? total };
      }),
    );
  }

  private typedFor(month: SalaryMonth): readonly number[] {
    return this.typed()[keyOf(month)] ?? noAmounts;
  }

  private text(key: string): string {
    return this.translate.instant(key);
  }
}
