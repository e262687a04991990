import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { DrhAuthentificationService } from './drh-authentification-service';
import type { DrhHierarchy } from './drh-hierarchy';
import { DrhHierarchyService } from './drh-hierarchy-service';

const dashboard = '/mon-espace-drh/tableau-de-bord';

/** Makes one company the one that every HR screen is about. */
@Injectable({ providedIn: 'root' })
export class DrhService {
  private readonly authentification = inject(DrhAuthentificationService);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly storage = inject(LocalStorageService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly router = inject(Router);
  private readonly document = inject(DOCUMENT);

  /** Opens the company's dashboard; false when its settings kept it closed, as a popup tells. */
  selectHierarchyDrh(company: DrhHierarchy): Promise<boolean> {
    return this.loader.withLoader(async () => {
      this.storage.saveData('DrhCurrentHierarchy', company);
      const { id, nom, motcleHierarchie } = company;
      await this.authentification.setHierachyToBackoffice(id, nom, motcleHierarchie);
      this.storage.saveData('hierarchyId', parseInt(id, 10));

      const settings = await this.hierarchies.getSettings(id);
      if (!settings.success || !settings.permissions) {
        this.errors.httpError(settings.success ? undefined : settings.data);
        return false;
      }
      const { isDispense, isSurvalidation, permissions } = settings;
      const { nomSweb: name, idSweb: value, type } = company;
      const tree = [{ name, value, dispense: isDispense, type }];
      this.storage.saveData('DrhHierarchyTree', tree);
      this.storage.saveData('DrhInitialHierarchyTree', tree);
      this.storage.saveData('DrhCurrentHierarchy', { ...company, isSurvalidation });
      this.storage.saveData('DrhHierarchyPermissions', permissions);
      await this.openDashboard();
      return true;
    });
  }

  reload(): void {
    this.document.location.reload();
  }

  private async openDashboard(): Promise<void> {
    if (this.router.url === dashboard) this.reload();
    else await this.router.navigateByUrl(dashboard);
  }
}
