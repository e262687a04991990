/*
 * Gathers what the HR header shows and handles its actions: the menus, the switch to another
 * company and the sign-out. The manager's rights are merged into one computed object from which
 * the main, help and slide-in menus are derived, so a late answer about disability cover reaches
 * them by itself. Both ways to sign out ask mayLeave first and end in logout; one of them puts the
 * countdown in between.
 */
import { ChangeDetectionStrategy, Component, DOCUMENT, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { fromEvent, map } from 'rxjs';
import { oneAtATime } from '@app/core/load/one-at-a-time';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { rootClass } from '@app/core/platform/root-class';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { AlertMsg } from '@app/frame/alert-msg/alert-msg';
import { MenuEntry } from '@app/frame/header-online/menu-entry';
import { SlideInMenu } from '@app/frame/header-online/slide-in-menu';
import { Lang } from '@app/frame/lang/lang';
import { BrandLogo } from '@app/frame/logos/brand-logo';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhService } from '@app/records/company/drh-service';
import { DrhUserService } from '@app/records/company/drh-user-service';
import { PrevoyanceService } from '@app/records/company/prevoyance-service';
import { DialogService } from '@app/ui/dialog/dialog-service';
import { askBeforeSignOut } from '@app/ui/page/ask-before-unload';
import { HierarchyList } from './hierarchy-list';
import { type HrRights, accountMenu, helpMenu, homeLink, mainMenu, slideInMenu } from './hr-menu';
import { LogoutCountdown } from './logout-countdown';

/** The header of the HR space: its menus follow the manager's rights and the company that is open. */
@Component({
  selector: 'quorvane-rh-header-online',
  imports: [AlertMsg, BrandLogo, Lang, MenuEntry, RouterLink, SlideInMenu, TranslatePipe],
  templateUrl: './rh-header-online.html',
  styleUrls: ['../../frame/header-online/header-bar.scss', './rh-header-online.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhHeaderOnline {
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly users = inject(DrhUserService);
  private readonly drh = inject(DrhService);
  private readonly prevoyance = inject(PrevoyanceService);
  private readonly dialogs = inject(DialogService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly translate = inject(TranslateService);
  private readonly authentification = inject(AuthentificationService);
  private readonly countdown = inject(LogoutCountdown);
  /**
   * Asked before a sign-out starts; a false answer leaves the session as it is.
   */
  private readonly mayLeave = askBeforeSignOut();
  private readonly isBenefitsAddress = inject(PlatformService).isDrhBenefitPlatform();

  /**
   * A plain value read once when the header is created, not a signal: the rights and the company
   * dialog keep using it for the life of the component.
   */
  protected readonly company = this.hierarchies.getCurrentHierarchy();
  private readonly disabilityOnly = screenLoad(
    () => true,
    () => this.prevoyance.isPrevoyanceOnly(),
    { spinner: false, quiet: true },
  );
  /**
   * Anything but an exact true from disabilityOnly, such as no answer yet, counts as false, so the
   * menus can be built before that load ends.
   */
  private readonly rights = computed<HrRights>(() => ({
    health: this.users.isFraisSante(),
    disability: this.users.isPrevoyance(),
    disabilityOnly: this.disabilityOnly.answer() === true,
    isBenefits: !!this.company?.isBenefits,
    isBenefitsAddress: this.isBenefitsAddress,
  }));

  protected readonly home = homeLink;
  protected readonly mainMenu = computed(() => mainMenu(this.rights()));
  protected readonly help = computed(() => helpMenu(this.rights()));
  protected readonly account = accountMenu;
  protected readonly slideInMenu = computed(() => slideInMenu(this.rights().isBenefits));

  /**
   * Must stand above isScrolled: field initialisers run in order, and fromEvent needs the document
   * at once.
   */
  private readonly document = inject(DOCUMENT);
  /**
   * Turns true at a scrollTop of 1 and false again at 0. A signal ignores equal values, so the
   * many scroll events in between do not mark the header for a new rendering. Until the first
   * event it is false.
   */
  protected readonly isScrolled = toSignal(
    fromEvent(this.document, 'scroll', { passive: true }).pipe(
      map(() => (this.document.scrollingElement?.scrollTop ?? 0) > 0),
    ),
    { initialValue: false },
  );

  /**
   * Loads the companies, lets the manager choose one and selects it. Nothing is selected when the
   * list fails or the dialog closes without a choice.
   */
  protected readonly changeHierarchy = oneAtATime(async () => {
    const companies = await this.loader.withLoader(() => this.hierarchies.getHierarchiesList());
    if (!this.errors.isDone(companies)) return;
    const chosen = await this.dialogs.open(HierarchyList, {
      heading: this.translate.instant('login.drh.select.hierarchy') as string,
      button: 'close',
      inputs: { companies: companies.data, current: this.company?.id },
    });
    if (chosen) await this.drh.selectHierarchyDrh(chosen);
  });

  constructor() {
    rootClass('has-hr-header');
  }

  /**
   * The callback runs later, when the question is confirmed or its time runs out.
   */
  protected logoutPopup(): void {
    if (this.mayLeave()) void this.countdown.start(() => this.logout());
  }

  protected logout(): void {
    this.authentification.clearSession();
  }

  /**
   * Signs out without the countdown, but still not before mayLeave agrees.
   */
  protected leave(): void {
    if (this.mayLeave()) this.logout();
  }
}
