/*
 * Loads what a contract offers at the chosen level and hands it to the template as signals. The
 * level and the language form one question, which drives the loads of contents, documents and
 * exemption. The psychological support article waits for the contents, because their isAsp flag
 * decides whether it is asked for. Just the contents load leaves the spinner at its default; the
 * others switch it off.
 */
import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  type Signal,
  computed,
  inject,
  signal,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { ServiceResult } from '@app/core/http/service-result';
import { screenLoad } from '@app/core/load/screen-load';
import type { HierarchyPathEntry } from '@app/records/company/drh-hierarchy';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DispenseService } from '@app/records/exemption/dispense-service';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { RichText } from '@app/ui/rich-text/rich-text';
import { HierarchyFilter } from '../hierarchy/hierarchy-filter';
import type { ServicePlus } from '../services/service-plus';
import { DrhContractService } from './drh-contract-service';
import { DrhDocumentService } from './drh-document-service';

/** What the company's contract offers at a level of its structure. */
@Component({
  selector: 'quorvane-contrat',
  imports: [
    HierarchyFilter,
    ListState,
    NgTemplateOutlet,
    Page,
    RichText,
    RouterLink,
    TranslatePipe,
  ],
  templateUrl: './contrat.html',
  styleUrl: './contrat.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Contrat {
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly contract = inject(DrhContractService);
  private readonly dispense = inject(DispenseService);
  private readonly lang = inject(TranslateService).currentLang;
  /**
   * Read once, when the component is created; companyId and isBenefits keep these values for its
   * whole life.
   */
  private readonly company = this.hierarchies.getCurrentHierarchy();
  private readonly companyId = this.company?.id ?? '';
  protected readonly documents = inject(DrhDocumentService);

  protected readonly isBenefits = !!this.company?.isBenefits;
  protected readonly level = signal<HierarchyPathEntry | undefined>(undefined);
  /**
   * The loaders take just the level from it, but the language belongs to the question too: a
   * switch of language yields a new object, and so a new question. Without a level it is
   * undefined.
   */
  private readonly asked = computed(() => {
    const level = this.level()?.value;
    return level ? { level, language: this.lang() } : undefined;
  });

  protected readonly load = screenLoad(
    this.asked,
    ({ level }) =>
      this.isBenefits
        ? this.contract.getAssisteurContent(this.companyId, level)
        : this.contract.getServiceContent(this.companyId, level),
    { fresh: true },
  );
  protected readonly contents = this.load.answer;
  private readonly documentList = screenLoad(
    this.asked,
    ({ level }) => this.documents.getAllDocuments(level),
    { spinner: false, fresh: true },
  ).answer;
  /**
   * An empty list stands both for no notice and for documents that have not arrived.
   */
  protected readonly notices = computed(
    () => this.documentList()?.filter(({ isInsuranceNotice }) => isInsuranceNotice) ?? [],
  );
  /**
   * Reading contents() here ties this load to the first one: the question stays undefined until
   * contents with isAsp true are there.
   */
  protected readonly psya = screenLoad(
    () => (this.contents()?.isAsp ? this.asked() : undefined),
    () => this.contract.getPsyaContent(),
    { spinner: false, fresh: true },
  ).answer;
  protected readonly exemption = screenLoad(this.asked, ({ level }) => this.loadExemption(level), {
    spinner: false,
    fresh: true,
  }).answer;

  constructor() {
    // The field initialisers have already run, so the loads exist while level is still undefined;
    // setting it here gives them their first question.
    this.hierarchies.initHierarchyFilter();
    this.level.set(this.hierarchies.getHierarchyLevelIdFromHierarchyTree());
  }

  private async loadExemption(
    level: string,
  ): Promise<ServiceResult<Signal<ServicePlus> | undefined>> {
    // The article is fetched only if the company has an exemption at this level. Having none is a
    // success without data, so it can be told apart from a failed request, which is passed on as
    // it is.
    const availability = await this.dispense.getDispense(this.companyId, level);
    if (!availability.success) return availability;
    return availability.data.hasDispense
      ? this.contract.getDispenseContent()
      : { success: true, data: undefined };
  }
}
