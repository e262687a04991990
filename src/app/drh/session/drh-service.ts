import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { SessionRecord } from '@app/core/session/session-record';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { DrhAuthentificationService } from './drh-authentification-service';
import type { DrhHierarchy, HierarchySettings } from './drh-hierarchy';
import { DrhHierarchyService } from './drh-hierarchy-service';

const dashboard = '/mon-espace-drh/tableau-de-bord';

/** Makes one company the one that every HR screen is about. */
@Injectable({ providedIn: 'root' })
export class DrhService {
  private readonly authentification = inject(DrhAuthentificationService);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly storage = inject(LocalStorageService);
  private readonly session = inject(SessionRecord);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly router = inject(Router);
  private readonly document = inject(DOCUMENT);

  /** Number of the last choice, the only one that may open. */
  private lastChoice = 0;
  /** The back office keeps the company that it hears of last, so it hears of one after the other. */
  private telling: Promise<unknown> = Promise.resolve();

  /** Opens the company under the spinner. */
  selectHierarchyDrh(company: DrhHierarchy): Promise<boolean> {
    return this.loader.withLoader(() => this.openCompany(company));
  }

  /**
   * Opens the company's dashboard. False when its settings kept it closed, as a popup tells, or when
   * another company was chosen meanwhile.
   */
  async openCompany(company: DrhHierarchy): Promise<boolean> {
    const choice = ++this.lastChoice;
    const { access_token } = this.session.readSession();
    const isWanted = () =>
      choice === this.lastChoice && this.session.readSession().access_token === access_token;

    this.storage.saveData('DrhCurrentHierarchy', company);
    const { id, nom, motcleHierarchie } = company;
    this.telling = this.telling.then(async () => {
      if (!isWanted()) return;
      await this.authentification.setHierachyToBackoffice(id, nom, motcleHierarchie);
    });
    await this.telling;
    if (!isWanted()) return false;
    this.storage.saveData('hierarchyId', parseInt(id, 10));

    const settings = await this.hierarchies.getSettings(id);
    if (!isWanted()) return false;
    if (!settings.success || !settings.permissions) {
      this.errors.httpError(settings.success ? undefined : settings.data);
      return false;
    }
    this.keep(company, settings, settings.permissions);
    await this.openDashboard();
    return true;
  }

  reload(): void {
    this.document.location.reload();
  }

  private keep(company: DrhHierarchy, settings: HierarchySettings, permissions: string): void {
    const { nomSweb: name, idSweb: value, type } = company;
    const tree = [{ name, value, dispense: settings.isDispense, type }];
    const { isSurvalidation } = settings;
    this.storage.saveData('DrhHierarchyTree', tree);
    this.storage.saveData('DrhInitialHierarchyTree', tree);
    this.storage.saveData('DrhCurrentHierarchy', { ...company, isSurvalidation });
    this.storage.saveData('DrhHierarchyPermissions', permissions);
  }

  private async openDashboard(): Promise<void> {
    if (this.router.url === dashboard) this.reload();
    else await this.router.navigateByUrl(dashboard);
  }
}
