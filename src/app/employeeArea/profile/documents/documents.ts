/*
 * Puts together the tiles of two tabs. Outside the benefits edition, the health tab joins the card
 * and the booklet, where the member has them, with the published notice; in the benefits edition
 * it holds the loaded list alone. The provident tiles arrive as a stream, and their tab appears
 * once there is at least one. Both loads depend on the language, and the active tab decides which
 * of the two lists the template gets.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { switchMap } from 'rxjs';
import type { ServiceResult } from '@app/core/http/service-result';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { selectLivret } from '@app/records/store/slices';
import { selectMember } from '@app/records/store/user-slice';
import { DocumentTile } from '@app/ui/document-tile/document-tile';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { Tabs } from '@app/ui/tabs/tabs';
import { BookletCheck } from '../../documents/booklet-check';
import { EmployeeAreaPdfService } from '../../documents/employee-area-pdf-service';
import { DocumentTiles, type Tile } from './document-tiles';

/**
 * The value, not the label, is what `active` holds. isHealth compares with this one, so any other
 * value shows the provident tiles.
 */
const healthTab = { label: 'Frais de Santé', value: 'Santé' };
const providentTab = { label: 'Prévoyance', value: 'Prev' };

/** The member's documents, each a tile that opens it. */
@Component({
  selector: 'quorvane-documents',
  imports: [DocumentTile, ListState, Page, Tabs],
  templateUrl: './documents.html',
  styleUrl: './documents.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Documents {
  private readonly service = inject(EmployeeAreaPdfService);
  private readonly allTiles = inject(DocumentTiles);
  private readonly bookletCheck = inject(BookletCheck);
  private readonly isBenefits = inject(PlatformService).isBenefits();
  private readonly member = inject(Store).selectSignal(selectMember);
  private readonly livret = inject(Store).selectSignal(selectLivret);
  private readonly translate = inject(TranslateService);
  /** Documents are published, and named, in a language. */
  private readonly language = computed(() => this.translate.getCurrentLang() ?? 'fr');

  protected readonly active = signal(healthTab.value);
  protected readonly isHealth = computed(() => this.active() === healthTab.value);
  /**
   * On a change of language switchMap lets go of the former stream, so a late list in the old
   * language cannot replace the new one. Until the first emission the list is empty and the second
   * tab stays away.
   */
  private readonly provident = toSignal(
    toObservable(this.language).pipe(switchMap(() => this.allTiles.provident())),
    { initialValue: [] },
  );
  protected readonly tabs = computed(() =>
    this.provident().length > 0 ? [healthTab, providentTab] : [healthTab],
  );

  /** What the insurer has published for the member. */
  protected readonly published = screenLoad(this.language, () => this.loadPublished(), {
    spinner: false,
  });
  /**
   * The order here is the order of the tiles. A member with isAlmerys set, a booklet and a notice
   * gets booklet and notice, but no card. An answer that is not there yet counts as empty, and a
   * booklet not known to exist is left out.
   */
  private readonly health = computed(() => {
    const published = this.published.answer() ?? [];
    if (this.isBenefits) return published;
    return [
      ...(this.member()?.user.isAlmerys ? [] : [this.allTiles.card]),
      ...(this.livret().livret ? [this.allTiles.booklet] : []),
      ...published,
    ];
  });
  protected readonly tiles = computed(() => (this.isHealth() ? this.health() : this.provident()));

  private async loadPublished(): Promise<ServiceResult<Tile[]>> {
    // Started but not awaited yet, so that the check runs alongside the question about the notice.
    // The benefits edition returns without waiting for it, since its list does not contain the
    // booklet tile.
    const booklet = this.bookletCheck.run();
    if (this.isBenefits) return this.allTiles.benefits();
    const notice = await this.service.isInsurerNoticeExist();
    // The notice stands behind the booklet: whichever comes first, no tile moves.
    await booklet;
    // Having no notice is an ordinary result, an empty list and not a failure; the card and the
    // booklet are added in `health`.
    return { success: true, data: notice.isExist ? [this.allTiles.insurerNotice] : [] };
  }
}
