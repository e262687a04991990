import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import type { ServiceResult } from '@app/core/http/service-result';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { enterArea } from '@app/core/session/enter-area';
import { DrhAuthentificationService } from './drh-authentification-service';
import type { DrhHierarchy, HierarchySettings } from './drh-hierarchy';
import { DrhHierarchyService } from './drh-hierarchy-service';

const dashboard = '/mon-espace-drh/tableau-de-bord';

/** Makes one company the one that every HR screen is about. */
@Injectable({ providedIn: 'root' })
export class DrhService {
  private readonly authentification = inject(DrhAuthentificationService);
  private readonly sessions = inject(AuthentificationService);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly router = inject(Router);
  private readonly document = inject(DOCUMENT);

  /** Changes to another company. The open page may hold something unsent, and keep people there. */
  selectHierarchyDrh(company: DrhHierarchy): Promise<boolean> {
    return this.loader.withLoader(async () => {
      const settings = await this.readSettings(company);
      if (!settings) return false;
      const isAtHome =
        this.router.url === dashboard || (await this.router.navigateByUrl(dashboard));
      return isAtHome && this.open(company, settings);
    });
  }

  /**
   * Opens the company's dashboard, or the page that stands open anew, as the company's. False when the company
   * stayed closed, as a popup tells: then nothing has changed.
   */
  async openCompany(company: DrhHierarchy): Promise<boolean> {
    const asked = this.readSettings(company);
    const telling = this.tell(company);
    const settings = await asked;
    return !!settings && this.open(company, settings, telling);
  }

  /** Ends the session at once. */
  logoutDirect(): void {
    this.sessions.clearSession();
  }

  reload(): void {
    this.document.location.reload();
  }

  private async readSettings(company: DrhHierarchy): Promise<HierarchySettings | null> {
    const settings = await this.hierarchies.getSettings(company.id);
    if (settings.success && settings.permissions) return settings;
    this.errors.httpError(settings.success ? undefined : settings.data);
    return null;
  }

  private tell({ id, nom, motcleHierarchie }: DrhHierarchy): Promise<ServiceResult> {
    return this.authentification.setHierachyToBackoffice(id, nom, motcleHierarchie);
  }

  private async open(
    company: DrhHierarchy,
    settings: HierarchySettings,
    telling = this.tell(company),
  ): Promise<boolean> {
    if (!this.errors.isDone(await telling)) return false;
    this.hierarchies.storeCompany(company, settings);
    if (this.router.url.startsWith('/login')) await enterArea(this.router, dashboard);
    // A page is about one company for as long as it lives.
    else this.reload();
    return true;
  }
}
