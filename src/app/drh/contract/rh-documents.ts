/*
 * Loads the documents of one hierarchy level and arranges them as tiles by category. The level
 * signal and the current language make up the key of the load; its answer is grouped with the
 * category list and the user's permissions, both read once at construction. A change of level
 * passes through load, groups and count in turn, with no refresh to call by hand.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhUserService } from '@app/records/company/drh-user-service';
import { Carousel } from '@app/ui/carousel/carousel';
import { Slide } from '@app/ui/carousel/slide';
import { DocumentTile } from '@app/ui/document-tile/document-tile';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { HierarchyFilter } from '../hierarchy/hierarchy-filter';
import { groupDocuments } from './document-catalogue';
import { DrhDocumentService } from './drh-document-service';

/** The documents of the company's contracts, by category. */
@Component({
  selector: 'quorvane-rh-documents',
  imports: [Carousel, DocumentTile, HierarchyFilter, ListState, Page, Slide, TranslatePipe],
  templateUrl: './rh-documents.html',
  styleUrl: './rh-documents.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhDocuments {
  private readonly documents = inject(DrhDocumentService);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly userDomain = inject(DrhUserService).getUserPermissions();
  private readonly lang = inject(TranslateService).currentLang;
  private readonly catalogue = this.documents.getCategoryList(
    this.hierarchies.getHierarchyPermissions(),
  );

  protected readonly level = signal(this.hierarchies.getHierarchyLevelIdFromHierarchyTree());

  protected readonly load = screenLoad(
    () => {
      // Without a level value the key is undefined, so no level reaches the service. The language
      // is in the key although the request does not use it: a change of language then gives a new
      // key.
      const level = this.level()?.value;
      return level ? { level, language: this.lang() } : undefined;
    },
    ({ level }) => this.documents.getAllDocuments(level),
    { fresh: true },
  );
  /**
   * Undefined as long as there is no answer, which keeps "not loaded" apart from "no documents".
   */
  protected readonly groups = computed(() => {
    const documents = this.load.answer();
    if (!documents) return undefined;
    return groupDocuments(this.catalogue, documents, this.userDomain).map((group) => ({
      ...group,
      tiles: group.documents.map((document) => ({
        ...document,
        open: () => this.documents.open(document),
      })),
    }));
  });
  /**
   * Counted after grouping, so a document placed in two groups would count twice.
   */
  protected readonly count = computed(() => this.groups()?.flatMap(({ tiles }) => tiles).length);
}
