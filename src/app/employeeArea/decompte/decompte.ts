import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { ActivatedRoute, RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { PDFService } from '@app/core/pdf/pdf-service';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { Page } from '@app/shell/page/page';
import { MonthBlock } from '@app/shell/months/month-block';
import { MonthWindow } from '@app/shell/months/month-window';
import { type MonthGroups, type MonthKey, monthOfIsoDate } from '@app/shell/months/months';
import type { Period } from '@app/shell/filters/period';
import { DecompteFilters } from './decompte-filters';
import { DecompteService } from './decompte-service';
import { groupStatements } from './statement-groups';
import type { DatedStatement } from './statement-record';

/** `/mon-espace/mes-decomptes`; the address fragment names the month to bring into view. */
@Component({
  selector: 'quorvane-decompte',
  imports: [DecompteFilters, MonthBlock, Page, RouterLink, TranslatePipe],
  templateUrl: './decompte.html',
  styleUrls: ['../../shell/filters/filtered-page.scss', './decompte.scss'],
  providers: [MonthWindow],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Decompte {
  private readonly statements = inject(DecompteService);
  private readonly pdf = inject(PDFService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly translate = inject(TranslateService);

  /** The phone app opens a statement in the phone's viewer, and has no tabs to open one in. */
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
  protected readonly window = inject(MonthWindow);
  /** Nothing until a list has arrived. */
  protected readonly decompteList = signal<MonthGroups<DatedStatement> | null>(null);
  protected readonly isLoading = signal(false);
  protected readonly showFilterModal = signal(false);
  /** The month to bring into view once there is a list. */
  private nextMonth: MonthKey | null = inject(ActivatedRoute).snapshot.fragment;

  constructor() {
    void this.showStatements();
  }

  protected openFiltersModal(): void {
    this.showFilterModal.set(true);
  }

  protected handleShowFiltersModal(isShown: boolean): void {
    this.showFilterModal.set(isShown);
  }

  /** Brings the period's first month into view. */
  protected handleFilterClick({ startAt, endAt }: Period): void {
    const firstDay = startAt || endAt;
    if (firstDay) this.nextMonth = monthOfIsoDate(firstDay);
    void this.showStatements();
  }

  protected async downloadPdf(nomPDF: string): Promise<void> {
    const statement = await this.loader.withLoader(() => this.statements.getPdf(nomPDF));
    if (!statement.success) return this.errors.httpError(statement.data);
    const name = `${this.translate.instant('employeeArea.pdf.filename.decompte')}.pdf`;
    if (this.isAppMobile) void this.pdf.openPDFForAppMobile(statement.data, name);
    else void this.pdf.downloadPDFForWeb(statement.data, name);
  }

  /** Fetches the statements unless they are there: a failure can be tried again. */
  private async showStatements(): Promise<void> {
    if (!this.decompteList()) await this.load();
    if (this.nextMonth) this.window.scrollToMonth(this.nextMonth);
    this.nextMonth = null;
  }

  private async load(): Promise<void> {
    this.isLoading.set(true);
    try {
      const list = await this.loader.withLoader(() => this.statements.getAll());
      if (!list.success || !list.data) return this.errors.httpError(list.data);
      this.decompteList.set(groupStatements(list.data));
      this.window.open();
    } catch (error) {
      this.errors.httpError(error);
    } finally {
      this.isLoading.set(false);
    }
  }
}
