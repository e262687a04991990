import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { firstValueFrom, map } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { pathSegment } from '@app/core/http/path-segment';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
import { readRecords } from '@app/core/load/read-records';
import { ErrorService } from '@app/core/popup/error-service';
import { SessionRecord } from '@app/core/session/session-record';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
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

interface SettingsAnswer {
  'top-survalid'?: string;
  isPrev?: boolean;
  isFm?: boolean;
  dispenseActive?: string;
}

/** The companies of an HR manager, and how each has set up its space. */
@Injectable({ providedIn: 'root' })
export class DrhHierarchyService {
  private readonly http = inject(HttpClient);
  private readonly session = inject(SessionRecord);
  private readonly store = inject(Store);
  private readonly errors = inject(ErrorService);
  private readonly storage = inject(LocalStorageService);

  /** Number of the last question about settings: the store keeps its answer alone. */
  private lastQuestion = 0;

  /** Nothing after a failure, which a popup has told. */
  async getUserList(): Promise<UserHierarchies | undefined> {
    try {
      const list = await firstValueFrom(
        this.http.get<UserHierarchies>('/backoffice/api/drh/hierarchies', apiOptions()),
      );
      return { ...list, hierarchies: list.hierarchies.map(markBenefits) };
    } catch (failure) {
      this.errors.httpError(failure);
      return undefined;
    }
  }

  /** The company that the HR manager is working for; nothing before one was chosen. */
  getCurrentHierarchy(): DrhHierarchy | undefined {
    const stored = this.storage.getData('DrhCurrentHierarchy');
    return stored ? (JSON.parse(stored) as DrhHierarchy) : undefined;
  }

  /** The domains of the company; the benefits edition has health costs alone. */
  getHierarchyPermissions(): DrhDomainCode | '' {
    const code = this.storage.getData('DrhHierarchyPermissions') as DrhDomainCode | '';
    return code === 'ALL' && this.getCurrentHierarchy()?.isBenefits ? '11' : code;
  }

  /** The way down to the level that the pages are about. */
  getHierarchyTree(): HierarchyPathEntry[] {
    return this.readPath('DrhHierarchyTree');
  }

  /** The way as it was when the company was chosen: its top node alone. */
  getInitialHierarchyTree(): HierarchyPathEntry[] {
    return this.readPath('DrhInitialHierarchyTree');
  }

  getHierarchyLevelIdFromHierarchyTree(): HierarchyPathEntry | undefined {
    return this.getHierarchyTree().at(-1);
  }

  /** Leads the pages back to the company's top node. */
  initHierarchyFilter(): void {
    this.storage.saveData('DrhHierarchyTree', this.storage.getData('DrhInitialHierarchyTree'));
  }

  /** The companies to change to; nothing after a failure, which a popup has told. */
  async getHierarchiesList(): Promise<DrhHierarchy[] | undefined> {
    const path = '/backoffice/api/dashboard-rh/rh/hierarchies';
    const list = await this.orTell(this.read<DrhHierarchy[] | null>(path));
    return list?.map(markBenefits);
  }

  /** The first level of a company's structure. */
  getRootHierarchy(companyId: string): Promise<HierarchyNode[] | undefined> {
    return this.orTell(this.readLevel(rootPath(companyId)));
  }

  getHierarchy(
    companyId: string,
    idStructure: string,
    domain: string,
  ): Promise<HierarchyNode[] | undefined> {
    return this.orTell(this.readLevel(childrenPath(companyId, idStructure, domain)));
  }

  /** Tells nothing itself. A level without any node is a failure too. */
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
    return this.read(`${hierarchyPath}/${pathSegment(companyId)}/${brandCode}/motifsAttestation`);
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
    return this.read(`${hierarchyPath}/datatable/${path}`);
  }

  async getSettings(
    companyId: string,
  ): Promise<HierarchySettings | { success: false; data: unknown }> {
    const question = ++this.lastQuestion;
    const result = await toServiceResult(
      firstValueFrom(
        this.http.post<SettingsAnswer | null>(
          '/zeph/recherche-ni-pd-hwe',
          { idRh: this.session.readSession().idUweb, idHwe: parseInt(companyId, 10) },
          apiOptions(),
        ),
      ),
    );
    if (!result.success || !result.data) return { success: false, data: result.data };
    const settings = readSettings(result.data);
    if (question !== this.lastQuestion) return settings;
    this.store.dispatch({
      type: '[Hierarchie Component] Load Hierarchie',
      hierarchyId: companyId,
    });
    this.store.dispatch(rechercheNiPdHwe.set(settings));
    return settings;
  }

  private readPath(key: string): HierarchyPathEntry[] {
    const stored = this.storage.getData(key);
    return stored ? (JSON.parse(stored) as HierarchyPathEntry[]) : [];
  }

  private async orTell<Answer>(
    asked: Promise<ServiceResult<Answer | null>>,
  ): Promise<Answer | undefined> {
    const result = await asked;
    if (!result.success) this.errors.httpError(result.data);
    return result.success ? (result.data ?? undefined) : undefined;
  }

  /** Types are compared as texts, whichever way a list writes them. */
  private readLevel(path: string): Promise<ServiceResult<HierarchyNode[]>> {
    const answer = this.http.get<HierarchyNode[] | null>(path, apiOptions());
    const read = map((nodes: HierarchyNode[] | null) =>
      readRecords(nodes ?? [], (node) => ({ ...node, type: String(node.type) })),
    );
    return toServiceResult(firstValueFrom(answer.pipe(read)));
  }

  private read<Answer>(path: string) {
    return toServiceResult(firstValueFrom(this.http.get<Answer>(path, apiOptions())));
  }
}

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
