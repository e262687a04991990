/*
 * Feeds the retention table its headings and rows. The language flows from the translation service
 * through computed signals to the headings, so they follow a change of language, while the rows
 * are one constant whatever the language.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { retentionPeriods } from './retention-periods';

const titles = {
  fr: {
    table: 'Durées de conservation',
    columns: ['Finalité', 'Données concernées', 'Durée de conservation'],
  },
  en: { table: 'Retention periods', columns: ['Purpose', 'Data concerned', 'Retention period'] },
};

/** How long each kind of data is kept; wider than a phone, it scrolls by itself. */
@Component({
  selector: 'quorvane-retention-table',
  templateUrl: './retention-table.html',
  styleUrl: './retention-table.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RetentionTable {
  private readonly currentLang = inject(TranslateService).currentLang;
  /**
   * Anything but 'en', including no language chosen yet, counts as French, so the lookup in titles
   * always finds an entry.
   */
  protected readonly lang = computed(() => (this.currentLang() === 'en' ? 'en' : 'fr'));
  protected readonly titles = computed(() => titles[this.lang()]);
  protected readonly groups = retentionPeriods;
}
