/*
 * Shows the statements month by month, scrolls to a month asked for and fetches a PDF on demand.
 * Scrolling has a single path: the address fragment fills the target first, showPeriod replaces it
 * later, and one effect acts on it when the list is there. A fragment known before the list has
 * come is therefore not lost.
 */
import {
  ChangeDetectionStrategy,
  Component,
  computed,
  effect,
  inject,
  signal,
} from '@angular/core';
import { ActivatedRoute, RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { PDFService } from '@app/core/pdf/pdf-service';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import type { Period } from '@app/ui/filters/period';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { MonthBlock } from '../months/month-block';
import { MonthWindow } from '../months/month-window';
import { monthOfIsoDate } from '../months/months';
import { DecompteFilters } from './decompte-filters';
import { DecompteService } from './decompte-service';

/** `/mon-espace/mes-decomptes`; the address fragment names the month to bring into view. */
@Component({
  selector: 'quorvane-decompte',
  imports: [DecompteFilters, ListState, MonthBlock, Page, RouterLink, TranslatePipe],
  templateUrl: './decompte.html',
  styleUrls: ['../../ui/filters/filtered-page.scss', './decompte.scss'],
  providers: [MonthWindow],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Decompte {
  private readonly service = inject(DecompteService);
  private readonly pdf = inject(PDFService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly translate = inject(TranslateService);

  /** The phone app opens a statement in the phone's viewer, and has no tabs to open one in. */
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
  protected readonly window = inject(MonthWindow);
  /**
   * The list depends on nothing that changes within the page, so its key is a constant.
   */
  protected readonly statements = screenLoad(
    () => 'all',
    () => this.service.getAll(),
  );
  protected readonly count = computed(() => this.window.count(this.statements.answer()));
  protected readonly isFiltering = signal(false);
  /** What to bring into view, once there is a list. A new record each time: it may be the same month. */
  private readonly target = signal({ month: inject(ActivatedRoute).snapshot.fragment });

  constructor() {
    // Both signals are read on every run, so a new target and a new answer each start it again.
    // Before the list has come, it does nothing.
    effect(() => {
      const { month } = this.target();
      if (this.statements.answer() && month) this.window.scrollToMonth(month);
    });
  }

  /** Brings the period's first month into view. */
  protected showPeriod({ startAt, endAt }: Period): void {
    // A period with only an end leads to the month of that end: with no start and "2024-03-05" as
    // the end, March 2024 comes into view. An empty period leaves the view where it is.
    const firstDay = startAt || endAt;
    if (firstDay) this.target.set({ month: monthOfIsoDate(firstDay) });
  }

  protected async downloadPdf(nomPDF: string): Promise<void> {
    // The loader covers the fetch alone. Opening or saving the file is not awaited, so this method
    // can finish before the file appears.
    const statement = await this.loader.withLoader(() => this.service.getPdf(nomPDF));
    // A failure is left to the error service and ends here, so no file is opened or saved without
    // data.
    if (!this.errors.isDone(statement)) return;
    const name = `${this.translate.instant('employeeArea.pdf.filename.decompte')}.pdf`;
    if (this.isAppMobile) void this.pdf.openPDFForAppMobile(statement.data, name);
    else void this.pdf.downloadPDFForWeb(statement.data, name);
  }
}
