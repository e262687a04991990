import { DOCUMENT, Injectable, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SessionRecord } from '@app/core/session/session-record';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { DrhAuthentificationService } from './drh-authentification-service';
import type { DrhHierarchy, HierarchyPathEntry } from './drh-hierarchy';
import { DrhHierarchyService } from './drh-hierarchy-service';

const dashboard = '/mon-espace-drh/tableau-de-bord';

/** Makes one company the one that every HR screen is about. */
@Injectable({ providedIn: 'root' })
export class DrhService {
  private readonly authentification = inject(DrhAuthentificationService);
  private readonly sessions = inject(AuthentificationService);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly storage = inject(LocalStorageService);
  private readonly session = inject(SessionRecord);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly router = inject(Router);
  private readonly document = inject(DOCUMENT);

  /** Counts how often the company changed under a page that stays on screen, and still shows the one before. */
  readonly outdatedPages = signal(0);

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

    // What the pages ask for changes with the company, or a failure would leave them two at once.
    this.storage.saveData('DrhCurrentHierarchy', company);
    this.keepTopNode(company, false);
    this.storage.removeData('idMeq');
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
    if (!settings.success) return this.keepClosed(settings.data, isWanted);
    const { isSurvalidation, isDispense, permissions } = settings;
    this.storage.saveData('DrhCurrentHierarchy', { ...company, isSurvalidation });
    this.keepTopNode(company, isDispense);
    if (!permissions) return this.keepClosed(undefined, isWanted);
    this.storage.saveData('DrhHierarchyPermissions', permissions);
    await this.openDashboard();
    return true;
  }

  /** Another tab has changed the company, for this one as well. */
  followOtherTab(): void {
    this.authentification.companiesTold.update((count) => count + 1);
    this.outdatePage();
  }

  /** Ends the session at once. */
  logoutDirect(): void {
    this.sessions.clearSession(false);
  }

  reload(): void {
    this.document.location.reload();
  }

  private keepClosed(failure: unknown, isWanted: () => boolean): false {
    this.errors.httpError(failure);
    // The session may have ended with it.
    if (!isWanted()) return false;
    // The company stays the chosen one. Other tabs follow it when the domains are stored, even unchanged.
    const domains = 'DrhHierarchyPermissions';
    this.storage.saveData(domains, this.storage.getData(domains));
    this.outdatePage();
    return false;
  }

  private outdatePage(): void {
    this.outdatedPages.update((count) => count + 1);
  }

  private keepTopNode({ nomSweb, idSweb, type }: DrhHierarchy, dispense: boolean): void {
    const tree: HierarchyPathEntry[] = [{ name: nomSweb, value: idSweb, dispense, type }];
    this.storage.saveData('DrhHierarchyTree', tree);
    this.storage.saveData('DrhInitialHierarchyTree', tree);
  }

  private async openDashboard(): Promise<void> {
    if (this.router.url === dashboard) this.reload();
    else await this.router.navigateByUrl(dashboard);
  }
}
