import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { EMPTY, catchError, defer, switchMap } from 'rxjs';
import { PlatformService } from '@app/core/platform/platform-service';
import { EmployeeAreaService } from '@app/employeeArea/documents/employee-area-service';
import { selectLivret, selectServices } from '@app/records/store/slices';
import { selectMember } from '@app/records/store/user-slice';
import { DocumentTile } from '@app/ui/document-tile/document-tile';
import { Page } from '@app/ui/page/page';
import { SvgIcon } from '@app/ui/svg-icon/svg-icon';
import { AvailableFrom } from '../network/available-from';
import { hasStarted } from '../network/member-network';
import { linkAddresses } from './link-addresses';
import { ServiceService } from './service-service';

/** The services beside the member's cover, by category, and the partner network that most come from. */
@Component({
  selector: 'quorvane-service',
  imports: [AvailableFrom, DocumentTile, Page, RouterLink, SvgIcon],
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

  protected readonly member = computed(() => this.person()?.user);
  protected readonly isAvailable = computed(() => {
    const member = this.member();
    return !member || hasStarted(member, new Date());
  });
  protected readonly categories = computed(() => this.services().services?.data ?? []);
  protected readonly hasBooklet = computed(() => this.livret().livret === true);
  protected readonly network = computed(() => {
    const description = this.description();
    return description?.success
      ? { ...description.data, content: linkAddresses(description.data.content ?? '') }
      : undefined;
  });

  /** Nothing tells of a failure: the page does without. */
  private readonly description = inject(PlatformService).isBenefits()
    ? () => undefined
    : toSignal(
        toObservable(inject(TranslateService).currentLang).pipe(
          switchMap(() =>
            defer(() => this.service.getReseauSanteDescription()).pipe(catchError(() => EMPTY)),
          ),
        ),
      );

  protected readonly openBooklet = () => this.employeeArea.openWelcomeDocument();
}
