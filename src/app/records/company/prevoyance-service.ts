import { Injectable, inject } from '@angular/core';
import { BackOffice } from '@app/core/http/back-office';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { getZephDate, toDate } from '@app/core/reference/dates';
import { DrhHierarchyService } from './drh-hierarchy-service';

/** The plan that covers an employee on a day, as the back office answers. */
export interface RegimePrevoyance {
  /** YYYY-MM-DD */
  dateDebutContrat?: string;
}

/** The disability and death cover of the chosen company. */
@Injectable({ providedIn: 'root' })
export class PrevoyanceService {
  private readonly backOffice = inject(BackOffice);
  private readonly hierarchies = inject(DrhHierarchyService);

  /** The header and the page below it ask the same. */
  private known?: { company: string; answer: Promise<ServiceResult<boolean>> };

  /** The company has no health costs. */
  isPrevoyanceOnly(): Promise<ServiceResult<boolean>> {
    const company = this.hierarchies.getCurrentHierarchy()?.id ?? '';
    if (this.known?.company === company) return this.known.answer;
    const answer = this.backOffice.get<boolean>('/backoffice/api/hierarchy/prevoyanceOnly');
    this.known = { company, answer };
    void answer.then(({ success }) => {
      if (!success && this.known?.answer === answer) this.known = undefined;
    });
    return answer;
  }

  /** The plan that covers an employee who stops working on that day (YYYY-MM-DD). */
  async getRegimePrevoyance(
    ani: string,
    matricule: string,
    idProduit: string,
    dateArretTravail: string,
  ): Promise<ServiceResult<RegimePrevoyance | null>> {
    if (!ani || !matricule || !idProduit || !dateArretTravail) {
      const data = new Error(
        "L'ensemble des paramètres est obligatoire. Un ou plusieurs paramètres sont manquants.",
      );
      return { success: false, data };
    }
    const query = {
      ani,
      dateArretTravail: `${dateArretTravail}T00:00:00.000Z`,
      idProduit,
      matricule,
    };
    return readAnswer(
      this.backOffice.get<RegimePrevoyance | null>('/backoffice/api/prevoyance/regime', { query }),
      (regime) => {
        const start = regime?.dateDebutContrat;
        return start ? { ...regime, dateDebutContrat: getZephDate(toDate(start)) } : regime;
      },
    );
  }
}
