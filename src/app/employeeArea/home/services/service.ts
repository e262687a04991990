/*
 * Shows the service categories and the partner network from two separate loads. The first fetches
 * the categories through `ServiceService`, which puts them in the store, and the page reads them
 * from there. The second fetches the network's description, which is used straight from the load's
 * answer once its addresses have become links. Availability of the member decides on the first
 * load, and the edition on the second.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import type { ServiceResult } from '@app/core/http/service-result';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { EmployeeAreaService } from '@app/employeeArea/documents/employee-area-service';
import { selectLivret, selectServices } from '@app/records/store/slices';
import { selectMember } from '@app/records/store/user-slice';
import { DocumentTile } from '@app/ui/document-tile/document-tile';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { SvgIcon } from '@app/ui/svg-icon/svg-icon';
import { AvailableFrom } from '../network/available-from';
import { hasStarted } from '../network/member-network';
import { linkAddresses } from './link-addresses';
import { type HealthNetworkDescription, ServiceService } from './service-service';

/** The services beside the member's cover, by category, and the partner network that most come from. */
@Component({
  selector: 'quorvane-service',
  imports: [AvailableFrom, DocumentTile, ListState, Page, RouterLink, SvgIcon],
  templateUrl: './service.html',
  styleUrl: './service.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Service {
  private readonly store = inject(Store);
  private readonly employeeArea = inject(EmployeeAreaService);
  private readonly service = inject(ServiceService);
  private readonly services = this.store.selectSignal(selectServices);
  private readonly livret = this.store.selectSignal(selectLivret);
  private readonly person = this.store.selectSignal(selectMember);
  private readonly language = inject(TranslateService).currentLang;
  private readonly isBenefits = inject(PlatformService).isBenefits();

  protected readonly member = computed(() => this.person()?.user);
  /**
   * While no member is known the services count as available, so the list can be requested before
   * the member is there. The date is read when the value is computed, and that happens again when
   * the member changes, not as time passes.
   */
  protected readonly isAvailable = computed(() => {
    const member = this.member();
    return !member || hasStarted(member, new Date());
  });
  /** The menus ask for the same list, and mostly have it already. */
  protected readonly load = screenLoad(
    () => (this.isAvailable() ? this.language() : undefined),
    () => this.service.getList(),
    { spinner: false, atHand: () => this.services().services?.data },
  );
  /**
   * Comes from the store and not from the load's answer, so a list fetched elsewhere shows here
   * too. It is empty until there is one.
   */
  protected readonly categories = computed(() => this.services().services?.data ?? []);
  protected readonly hasBooklet = computed(() => this.livret().livret === true);
  /**
   * The expatriate edition gives undefined in place of a language, as the load above does for a
   * member whose services are not available yet.
   */
  protected readonly description = screenLoad(
    () => (this.isBenefits ? undefined : this.language()),
    async (): Promise<ServiceResult<HealthNetworkDescription | undefined>> => {
      const result = await this.service.getReseauSanteDescription();
      // The service reports a successful reply without a body as a failure without data. That is
      // turned into a success with undefined, so a member without a network gets no error; a
      // failure that carries data stays a failure.
      const hasNone = !result.success && !result.data;
      return hasNone ? { success: true, data: undefined } : result;
    },
    { spinner: false },
  );
  protected readonly network = computed(() => {
    const description = this.description.answer();
    // Works on a copy and leaves the loaded answer as it was. Missing content counts as empty
    // text, because `linkAddresses` needs a string.
    return description && { ...description, content: linkAddresses(description.content ?? '') };
  });

  /**
   * An arrow function keeps `this` even when it is passed on as a value.
   */
  protected readonly openBooklet = () => this.employeeArea.getWelcomeDoc();
}
