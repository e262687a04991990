import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { BackOffice } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { readRecords, withoutGaps } from '@app/core/load/read-records';
import { CompanyRecord } from '@app/core/session/company-record';
import { SessionRecord } from '@app/core/session/session-record';
import type { AttestationReason, FamilyComposition } from '../enrolment/membership-record';
import { rechercheNiPdHwe } from '../store/slices';
import type { AttestationDatatable } from './attestation-datatable';
import {
  type DrhDomainCode,
  type DrhHierarchy,
  type HierarchyNode,
  type HierarchyPathEntry,
  type HierarchySettings,
  domainCode,
} from './drh-hierarchy';

export type AttestationReasonsByComposition = Record<FamilyComposition, AttestationReason[]>;

interface UserHierarchies {
  hierarchies: DrhHierarchy[];
  /** The HR manager's identifier. */
  idUweb: string;
}

/** Without a list for somebody who has no company. */
type ReceivedHierarchies = Pick<UserHierarchies, 'idUweb'> & Partial<UserHierarchies>;

interface SettingsAnswer {
  'top-survalid'?: string;
  isPrev?: boolean;
  isFm?: boolean;
  dispenseActive?: string;
}

/** The companies of an HR manager, and how each has set up its space. */
@Injectable({ providedIn: 'root' })
export class DrhHierarchyService {
  private readonly backOffice = inject(BackOffice);
  private readonly session = inject(SessionRecord);
  private readonly company = inject(CompanyRecord);
  private readonly store = inject(Store);
  private readonly translate = inject(TranslateService);

  getUserList(): Promise<ServiceResult<UserHierarchies>> {
    return readAnswer(
      this.backOffice.get<ReceivedHierarchies>('/backoffice/api/drh/hierarchies'),
      (list) => ({ ...list, hierarchies: (list.hierarchies ?? []).map(markBenefits) }),
    );
  }

  getCurrentHierarchy(): DrhHierarchy | undefined {
    return this.company.readCompany<DrhHierarchy>();
  }

  /** Whether a record belongs to another company than the page. Not every record names its own. */
  isOfOtherCompany(companyId: string | undefined): boolean {
    return !!companyId && Number(companyId) !== Number(this.getCurrentHierarchy()?.id);
  }

  /** What the pages of the company will read. */
  storeCompany(company: DrhHierarchy, settings: HierarchySettings): void {
    const { nomSweb: name, idSweb: value, type } = company;
    const tree: HierarchyPathEntry[] = [{ name, value, dispense: settings.isDispense, type }];
    const { isSurvalidation, permissions } = settings;
    this.company.write({
      DrhCurrentHierarchy: { ...company, isSurvalidation },
      DrhHierarchyTree: tree,
      DrhInitialHierarchyTree: tree,
      DrhHierarchyPermissions: permissions,
      hierarchyId: parseInt(company.id, 10),
      idMeq: '',
    });
  }

  /** The domains of the company; the benefits edition has health costs alone. */
  getHierarchyPermissions(): DrhDomainCode | '' {
    const code = this.company.read('DrhHierarchyPermissions') as DrhDomainCode | '';
    return code === 'ALL' && this.getCurrentHierarchy()?.isBenefits ? '11' : code;
  }

  /** The way down to the level that the pages are about. */
  getHierarchyTree(): HierarchyPathEntry[] {
    return readPath(this.company.read('DrhHierarchyTree'));
  }

  /** The way as it was when the company was chosen: its top node alone. */
  getInitialHierarchyTree(): HierarchyPathEntry[] {
    return readPath(this.company.read('DrhInitialHierarchyTree'));
  }

  getHierarchyLevelIdFromHierarchyTree(): HierarchyPathEntry | undefined {
    return this.getHierarchyTree().at(-1);
  }

  /** Leads the pages to this level. */
  setHierarchyTree(path: HierarchyPathEntry[]): void {
    this.company.write({ DrhHierarchyTree: path });
  }

  /** Leads the pages back to the company's top node. */
  initHierarchyFilter(): void {
    this.setHierarchyTree(this.getInitialHierarchyTree());
  }

  /** The companies to change to. */
  async getHierarchiesList(): Promise<ServiceResult<DrhHierarchy[]>> {
    const list = await this.backOffice.get<DrhHierarchy[] | null>(
      '/backoffice/api/dashboard-rh/rh/hierarchies',
    );
    if (!list.success) return list;
    return list.data
      ? { success: true, data: withoutGaps(list.data).map(markBenefits) }
      : { success: false, message: this.translate.instant('error.nohierarchies') };
  }

  /** The first level of a company's structure. */
  getRootHierarchy(companyId: string): Promise<ServiceResult<HierarchyNode[]>> {
    return this.readLevel(rootPath(companyId));
  }

  getHierarchy(
    companyId: string,
    idStructure: string,
    domain: string,
  ): Promise<ServiceResult<HierarchyNode[]>> {
    return this.readLevel(childrenPath(companyId, idStructure, domain));
  }

  /** A level without any node is a failure too. */
  async getChildrenHierarchy(
    companyId: string,
    idStructure: string,
    domain: string,
    isRoot: boolean,
  ): Promise<ServiceResult<HierarchyNode[]>> {
    const path = isRoot ? rootPath(companyId) : childrenPath(companyId, idStructure, domain);
    const result = await this.readLevel(path);
    return result.success && !result.data.length ? { success: false, data: [] } : result;
  }

  /** `brandCode` is `PlatformService.brandCode()`. */
  getAttestationReasonsByFamilySituation(
    companyId: string,
    brandCode: string,
  ): Promise<ServiceResult<AttestationReasonsByComposition>> {
    return this.backOffice.get<AttestationReasonsByComposition>(
      `${hierarchyPath}/${pathSegment(companyId)}/${brandCode}/motifsAttestation`,
    );
  }

  /** The cases in which a reason holds, with what proves each. */
  getAttestationDatatable(
    companyId: string,
    brandCode: string,
    motifId: string | number,
    composition: FamilyComposition,
  ): Promise<ServiceResult<AttestationDatatable>> {
    if (!companyId || !motifId || !composition) {
      const data = new Error(
        'Cannot get attestation datatable, one or more argument(s) are missing.',
      );
      return Promise.resolve({ success: false, data });
    }
    const path = [companyId, brandCode, String(motifId), composition].map(pathSegment).join('/');
    return this.backOffice.get<AttestationDatatable>(`${hierarchyPath}/datatable/${path}`);
  }

  async getSettings(
    companyId: string,
  ): Promise<HierarchySettings | { success: false; data: unknown }> {
    const result = await this.backOffice.post<SettingsAnswer | null>('/zeph/recherche-ni-pd-hwe', {
      idRh: this.session.readSession().idUweb,
      idHwe: parseInt(companyId, 10),
    });
    if (!result.success || !result.data) return { success: false, data: result.data };
    const settings = readSettings(result.data);
    this.store.dispatch({
      type: '[Hierarchie Component] Load Hierarchie',
      hierarchyId: companyId,
    });
    this.store.dispatch(rechercheNiPdHwe.set(settings));
    return settings;
  }

  /** Types are compared as texts, whichever way a list writes them. */
  private readLevel(path: string): Promise<ServiceResult<HierarchyNode[]>> {
    return readAnswer(this.backOffice.get<HierarchyNode[] | null>(path), (nodes) =>
      readRecords(nodes ?? [], (node) => ({ ...node, type: String(node.type) })),
    );
  }
}

const readPath = (stored: string) => JSON.parse(stored || '[]') as HierarchyPathEntry[];
const hierarchyPath = '/backoffice/api/hierarchy';
const rootPath = (companyId: string) => `${hierarchyPath}/root/${pathSegment(companyId)}`;
const childrenPath = (...segments: string[]) =>
  `${hierarchyPath}/children/${segments.map(pathSegment).join('/')}`;

function markBenefits(company: DrhHierarchy): DrhHierarchy {
  // Some lists hold the type as a number.
  return {
    ...company,
    type: String(company.type),
    isBenefits: company.motcleHierarchie === 'WEB-VIP',
  };
}

function readSettings(answer: SettingsAnswer): HierarchySettings {
  const approval = answer['top-survalid'];
  return {
    success: true,
    isSurvalidation: approval !== 'N',
    permissions: approval ? domainCode(answer.isFm, answer.isPrev) : undefined,
    isDispense: answer.dispenseActive === 'O',
  };
}
