/*
 * Feeds the contact page from two separate loads, the company's account managers and the contact
 * details for employees, next to the configured address of the benefits entity. Neither load uses
 * the result of the other.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { addressLines } from '@app/core/configuration/company';
import { SETTINGS } from '@app/core/configuration/settings';
import { screenLoad } from '@app/core/load/screen-load';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { ContactTile } from '@app/ui/contact-tile/contact-tile';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { ContactResponsableService } from './contact-responsable-service';

/** Whom the HR manager addresses, and where the company's employees ask. */
@Component({
  selector: 'quorvane-drh-contact',
  imports: [ContactTile, ListState, Page, TranslatePipe],
  templateUrl: './drh-contact.html',
  styleUrls: ['../../../ui/contact-tile/contact-tiles.scss', './drh-contact.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DrhContact {
  private readonly managers = inject(ContactResponsableService);
  private readonly users = inject(EmployeeAreaUserService);
  private readonly lang = inject(TranslateService).currentLang;

  protected readonly isBenefits = !!inject(DrhHierarchyService).getCurrentHierarchy()?.isBenefits;
  protected readonly benefits = inject(SETTINGS).benefitsEntity;
  /**
   * Reads benefits, so it must stay below that field.
   */
  protected readonly benefitsAddress = addressLines(this.benefits.address);

  /**
   * The language is the input here because the service translates the function labels while it
   * reads the answer: labels in a finished list would not change by themselves. The empty string
   * stands in while no language is set.
   */
  protected readonly contactList = screenLoad(
    () => this.lang() ?? '',
    () => this.managers.getContactResponsables(),
    { spinner: false, quiet: true },
  );
  /**
   * The input is a constant: unlike the list above, this request does not follow the language.
   */
  protected readonly contact = screenLoad(
    () => true,
    () => this.users.getContactInfo(),
    { spinner: false },
  );
}
