import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { enterArea } from '@app/core/session/enter-area';
import { DrhAuthentificationService } from './drh-authentification-service';
import type { DrhHierarchy } from './drh-hierarchy';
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

  /** Opens another company, once the open page has been left: it may hold something unsent. */
  selectHierarchyDrh(company: DrhHierarchy): Promise<boolean> {
    return this.loader.withLoader(async () => {
      const isAtHome =
        this.router.url === dashboard || (await this.router.navigateByUrl(dashboard));
      return isAtHome && this.openCompany(company);
    });
  }

  /**
   * Opens the company's dashboard, in a page of its own if this one is about a company already. False when
   * its settings kept it closed, as a popup tells: then nothing has changed.
   */
  async openCompany(company: DrhHierarchy): Promise<boolean> {
    const [settings] = await Promise.all([
      this.hierarchies.getSettings(company.id),
      this.tellBackOffice(company),
    ]);
    if (!settings.success || !settings.permissions) {
      this.errors.httpError(settings.success ? undefined : settings.data);
      const present = this.hierarchies.getCurrentHierarchy();
      if (present) await this.tellBackOffice(present);
      return false;
    }
    this.hierarchies.storeCompany(company, settings);
    if (this.router.url === dashboard) this.reload();
    else await enterArea(this.router, dashboard);
    return true;
  }

  /** Ends the session at once. */
  logoutDirect(): void {
    this.sessions.clearSession(false);
  }

  reload(): void {
    this.document.location.reload();
  }

  private tellBackOffice({ id, nom, motcleHierarchie }: DrhHierarchy): Promise<unknown> {
    return this.authentification.setHierachyToBackoffice(id, nom, motcleHierarchie);
  }
}
