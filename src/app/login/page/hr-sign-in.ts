import { Injectable, inject } from '@angular/core';
import { ErrorService } from '@app/core/popup/error-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SessionRecord } from '@app/core/session/session-record';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import type { DrhHierarchy } from '@app/records/company/drh-hierarchy';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhService } from '@app/records/company/drh-service';
import { DrhUserService } from '@app/records/company/drh-user-service';
import { LoginPage } from './login-page';

/** From a signed-in HR manager to the company whose space opens. */
@Injectable()
export class HrSignIn {
  private readonly page = inject(LoginPage);
  private readonly authentification = inject(AuthentificationService);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly users = inject(DrhUserService);
  private readonly drh = inject(DrhService);
  private readonly errors = inject(ErrorService);
  private readonly session = inject(SessionRecord);
  private readonly storage = inject(LocalStorageService);

  /** Opens the only company at once; several are left to choose from. */
  async displaySelectHierarchies(): Promise<void> {
    const { page } = this;
    const companies = await page.whileBusy(() => this.readCompanies());
    // Whose session had run out here goes on with the company of this tab.
    if (companies && (await page.whileBusy(() => this.authentification.comeBack()))) return;
    if (companies && companies.length !== 1) {
      page.companies.set(companies);
      page.show('hierarchyDrh');
    } else if (!companies || !(await this.selectHierarchyDrh(companies[0]))) page.editUsername();
  }

  /** False when the company's space did not open: another choice, or another try, is left. */
  selectHierarchyDrh(company: DrhHierarchy): Promise<boolean> {
    return this.page.whileBusy(() => this.drh.openCompany(company));
  }

  /** The companies, once the session knows who the HR manager is; nothing after a failure. */
  private async readCompanies(): Promise<DrhHierarchy[] | null> {
    const { page } = this;
    const list = await page.unlessLeft(this.hierarchies.getUserList());
    if (!this.errors.isDone(list)) return null;
    const { hierarchies, idUweb } = list.data;
    this.session.patchSession({ idUweb });
    const [profile, rights] = await page.unlessLeft(
      Promise.all([this.users.getProfil(), this.users.getSettings(idUweb)]),
    );
    if (!this.errors.isDone(rights)) return null;
    // The space opens without it as well; what needs the profile asks for it again.
    this.errors.isDone(profile);
    this.storage.saveData('DrhUserPermissions', rights);
    return hierarchies;
  }
}
