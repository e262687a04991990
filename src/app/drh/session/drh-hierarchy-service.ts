/*
 * Reads an HR manager's companies and the settings of one of them. The list goes straight to the
 * caller, whereas settings are also put in the store, together with the company they belong to. As
 * questions may overlap, each gets a number, and only the answer to the newest one reaches the
 * store.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { toServiceResult } from '@app/core/http/service-result';
import { ErrorService } from '@app/core/popup/error-service';
import { SessionRecord } from '@app/core/session/session-record';
import { rechercheNiPdHwe } from '@app/core/store/slices';
import { type DrhHierarchy, type HierarchySettings, domainCode } from './drh-hierarchy';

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

  /** Number of the last question about settings: the store keeps its answer alone. */
  private lastQuestion = 0;

  /** Nothing after a failure, which a popup has told. */
  async getUserList(): Promise<UserHierarchies | undefined> {
    try {
      const list = await firstValueFrom(
        this.http.get<UserHierarchies>('/backoffice/api/drh/hierarchies', apiOptions()),
      );
      // Marked on copies, so the objects of the answer are not changed.
      return { ...list, hierarchies: list.hierarchies.map(markBenefits) };
    } catch (failure) {
      this.errors.httpError(failure);
      return undefined;
    }
  }

  async getSettings(
    companyId: string,
  ): Promise<HierarchySettings | { success: false; data: unknown }> {
    // Must be taken before the wait, so that a later call can outdate this one.
    const question = ++this.lastQuestion;
    // `parseInt` turns the id into a number without its leading zeros: '00042' is sent as 42.
    const result = await toServiceResult(
      firstValueFrom(
        this.http.post<SettingsAnswer | null>(
          '/zeph/recherche-ni-pd-hwe',
          { idRh: this.session.readSession().idUweb, idHwe: parseInt(companyId, 10) },
          apiOptions(),
        ),
      ),
    );
    // An empty answer counts as a failure too, even when the request went through.
    if (!result.success || !result.data) return { success: false, data: result.data };
    const settings = readSettings(result.data);
    // If question 2 was asked while 1 was under way, the answer to 1 still goes to its caller but
    // leaves the store alone.
    if (question !== this.lastQuestion) return settings;
    // The id and the settings are dispatched one after the other with no wait between them, so no
    // other answer can slip in.
    this.store.dispatch({
      type: '[Hierarchie Component] Load Hierarchie',
      hierarchyId: companyId,
    });
    this.store.dispatch(rechercheNiPdHwe.set(settings));
    return settings;
  }
}

/**
 * The flag is worked out from the keyword and overrides any value in the answer.
 */
function markBenefits(company: DrhHierarchy): DrhHierarchy {
  return { ...company, isBenefits: company.motcleHierarchie === 'WEB-VIP' };
}

function readSettings(answer: SettingsAnswer): HierarchySettings {
  // Only 'N' turns approval off, so a missing value leaves it on but gives no permissions. With
  // 'N', `isFm` true and `isPrev` false, approval is off and the permissions are '11'.
  const approval = answer['top-survalid'];
  return {
    success: true,
    isSurvalidation: approval !== 'N',
    permissions: approval ? domainCode(answer.isFm, answer.isPrev) : undefined,
    isDispense: answer.dispenseActive === 'O',
  };
}
