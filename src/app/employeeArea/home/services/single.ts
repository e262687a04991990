/*
 * Shows one category of services, named by the slug input. Slug and language form the request of a
 * single load, whose read method looks the category up by slug and then fetches its content by the
 * category's id, from one of two calls depending on the platform. Heading, logo, network search
 * and booklet flag are computed from that answer and from the store, so they follow both without
 * being set by hand. The load gets no request while isAvailable is false.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { capitalizeFirstLetter } from '@app/core/reference/texts';
import { EmployeeAreaService } from '@app/employeeArea/documents/employee-area-service';
import type { ServiceCategory } from '@app/records/store/service-category';
import { selectLivret, selectServices } from '@app/records/store/slices';
import { selectMember } from '@app/records/store/user-slice';
import { DocumentTile } from '@app/ui/document-tile/document-tile';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { AvailableFrom } from '../network/available-from';
import { hasStarted } from '../network/member-network';
import { Finder } from './finder';
import { networkSearch } from './network-search';
import { quoteTarget } from './quote-target';
import type { ServiceCategoryContent } from './service-category-content';
import { ServiceService } from './service-service';

/**
 * Both fields are absent when the lookup succeeds but brings no id. The page then counts as
 * loaded, without an error.
 */
interface CategoryPage {
  /** Absent for a slug that no category has. */
  category?: Partial<ServiceCategory>;
  content?: ServiceCategoryContent;
}

/** One category of services, in blades that the back office fills. */
@Component({
  selector: 'quorvane-single',
  imports: [AvailableFrom, DocumentTile, Finder, ListState, Page, TranslatePipe],
  templateUrl: './single.html',
  styleUrl: './single.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Single {
  readonly slug = input.required<string>();

  private readonly store = inject(Store);
  private readonly router = inject(Router);
  private readonly service = inject(ServiceService);
  private readonly employeeArea = inject(EmployeeAreaService);
  private readonly platform = inject(PlatformService);
  private readonly categories = this.store.selectSignal(selectServices);
  private readonly livret = this.store.selectSignal(selectLivret);
  private readonly person = this.store.selectSignal(selectMember);
  /**
   * The load's request reads this signal although read() uses the slug alone, so the request
   * differs after a language change.
   */
  private readonly language = inject(TranslateService).currentLang;

  protected readonly isAppMobile = this.platform.isAppMobile();
  protected readonly member = computed(() => this.person()?.user);
  protected readonly isAvailable = computed(() => {
    const member = this.member();
    // No member in the store counts as available; a known member for whom hasStarted is false
    // holds the load back. The date is taken when the member changes, since a computed does not
    // watch the clock.
    return !member || hasStarted(member, new Date());
  });

  /** A category that is not published shows its title alone. */
  protected readonly load = screenLoad(
    () => (this.isAvailable() ? { slug: this.slug(), language: this.language() } : undefined),
    ({ slug }) => this.read(slug),
    { fresh: true },
  );
  protected readonly content = computed(() => this.load.answer()?.content);
  protected readonly heading = computed(() => {
    // The store's list can give a name before the load has answered. Once the answer brings a
    // category, that one wins; an answer without one leaves the store's name in place.
    const known = this.categories().services?.data.find(({ slug }) => slug === this.slug());
    const name = (this.load.answer()?.category ?? known)?.name;
    // A blank keeps the title's room.
    return capitalizeFirstLetter(name) || (this.load.state() === 'loading' ? '\u00a0' : '');
  });
  protected readonly networkSearch = computed(() =>
    networkSearch(this.content()?.network, this.slug()),
  );
  /**
   * A network search brings its own fixed logo, which takes precedence over the one in the
   * content.
   */
  protected readonly logo = computed(() =>
    this.networkSearch() ? 'assets/images/dashboard/mysanteclair.svg' : this.content()?.logo,
  );
  /**
   * Both flags must be exactly true: content that is still loading, or a flag that is absent,
   * counts as no booklet.
   */
  protected readonly hasBooklet = computed(
    () => this.content()?.garantieActive === true && this.livret().livret === true,
  );

  protected readonly openBooklet = () => this.employeeArea.getWelcomeDoc();

  /**
   * A link that quoteTarget can turn into router commands stays inside the app. Any other goes to
   * the external browser unchanged.
   */
  protected quoteButton(link: string): void {
    const target = quoteTarget(link);
    if (target) void this.router.navigate(target);
    else this.platform.openUrlInExternalBrowser(link);
  }

  private async read(slug: string): Promise<ServiceResult<CategoryPage>> {
    const found = await this.service.getCategoryTypeBySlug(slug);
    // A failed lookup is handed on as it is, so the load receives the failure itself and no
    // content is asked for.
    if (!found.success) return found;
    const category = found.data;
    const { id } = category;
    // The content calls need the id. Without one the answer is a success with empty data, which
    // leaves the heading to the store's list.
    if (!id) return { success: true, data: {} };
    // The category travels with its content, because the heading reads its name from the same
    // answer.
    return readAnswer(
      this.platform.isBenefits()
        ? this.service.getContentByCategoryTypeForBenefits({ id })
        : this.service.getContentByCategoryType({ id }),
      (content) => ({ category, content }),
    );
  }
}
