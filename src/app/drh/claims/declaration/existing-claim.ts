import { Injectable, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { pathSegment } from '@app/core/http/path-segment';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { formatDate } from '@app/core/reference/dates';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhSinisterService } from '../drh-sinister-service';
import type { CollaborateurValues } from './declaration-sinistre';
import { DeclarationSinistreService } from './declaration-sinistre-service';

/** An employee and the day (YYYY-MM-DD) on which the work stopped. */
interface Stoppage {
  employee?: CollaborateurValues;
  day: string;
}

/** Keeps the same stoppage from being declared twice. */
@Injectable()
export class ExistingClaim {
  private readonly declarations = inject(DeclarationSinistreService);
  private readonly claims = inject(DrhSinisterService);
  private readonly companyLevel = inject(DrhHierarchyService).getCurrentHierarchy()?.idSweb;
  private readonly ui = inject(UIService);
  private readonly errors = inject(ErrorService);
  private readonly translate = inject(TranslateService);

  private newest?: Stoppage;
  /** What is told of the claim that is there already. */
  readonly found = signal<{ day: string; dateArretTravail: string } | undefined>(undefined);

  /** Looks for a claim, and names it. Only what was asked last shows. */
  async lookUp(stoppage: Stoppage) {
    const { employee, day } = stoppage;
    this.newest = stoppage;
    this.found.set(undefined);
    const result = await this.declarations.verifierExistenceSinistre(
      employee?.matricule ?? '',
      day,
    );
    if (result.success && result.data && stoppage === this.newest) {
      this.show(stoppage, result.data);
    }
  }

  /** Names the claim that is there, and leads to it in a popup. */
  show(stoppage: Stoppage, { numeroSinistre }: { numeroSinistre: string }): void {
    const { employee, day } = stoppage;
    this.newest = stoppage;
    this.found.set({ ...employee, day, dateArretTravail: formatDate(day) });
    void this.tell(parseInt(numeroSinistre, 10), stoppage);
  }

  private async tell(number: number, stoppage: Stoppage): Promise<void> {
    const list = await this.claims.getList(this.companyLevel);
    // The form names the claim already: without the list, it only lacks the way there.
    if (stoppage !== this.newest || !list.success) return;
    const claim = list.data.find(({ numeroSinistre }) => numeroSinistre === number);
    const text = (key: string) =>
      this.translate.instant(`drh.sinisterDeclaration.linkPrevoyance.${key}`, this.found());
    if (!claim) return this.errors.showError('', text('noSinistre'));
    const sheet = `#/mon-espace-drh/prevoyance/fiche-sinistre/${pathSegment(claim.hash)}`;
    const link = `<a href="${sheet}">${this.translate.instant('ici')}</a>`;
    this.ui.showAlert(text('title'), text('template') + link);
  }
}
