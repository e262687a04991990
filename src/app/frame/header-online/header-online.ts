/*
 * Works out what the member area's header shows from the store's member and services, the
 * portability flag and the address. These arrive as signals and feed computed values, so the
 * menus, the name and the account entry follow the store and the navigation without a subscription
 * here. Apart from that flow, a timer measures the name once after the first render, and signing
 * out goes through a guard.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type ElementRef,
  afterNextRender,
  computed,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { pathOf } from '@app/core/platform/path-of';
import { PlatformService } from '@app/core/platform/platform-service';
import { rootClass } from '@app/core/platform/root-class';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { selectIsPortability, selectServices } from '@app/records/store/slices';
import { selectMember } from '@app/records/store/user-slice';
import { askBeforeSignOut } from '@app/ui/page/ask-before-unload';
import { FirstLetterUppercase } from '@app/ui/text/first-letter-uppercase';
import { AlertMsg } from '../alert-msg/alert-msg';
import { AppHeaderOnline } from '../app-header-online/app-header-online';
import {
  accountLinks,
  beneficiariesLink,
  helpLink,
  homeLink,
  mainMenu,
  slideInMenu,
} from '../employee-menu';
import { Lang } from '../lang/lang';
import { BrandLogo } from '../logos/brand-logo';
import { currentMark } from '../menu';
import { litAddress } from '../page-data';
import { AccountMenu } from './account-menu';
import { MenuEntry } from './menu-entry';
import { SlideInMenu } from './slide-in-menu';

/** From this width on, in pixels on one line, a name is shortened. */
const widestName = 215;

/** The member area's header; in the phone app, the phone's own. */
@Component({
  selector: 'quorvane-header-online',
  imports: [
    AccountMenu,
    AlertMsg,
    AppHeaderOnline,
    BrandLogo,
    FirstLetterUppercase,
    Lang,
    MenuEntry,
    RouterLink,
    SlideInMenu,
    TranslatePipe,
  ],
  templateUrl: './header-online.html',
  styleUrl: './header-bar.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HeaderOnline {
  private readonly authentification = inject(AuthentificationService);
  private readonly mayLeave = askBeforeSignOut();
  private readonly store = inject(Store);
  private readonly address = litAddress();
  private readonly member = this.store.selectSignal(selectMember);
  private readonly services = this.store.selectSignal(selectServices);
  private readonly fullName = viewChild<ElementRef<HTMLElement>>('fullName');

  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
  protected readonly home = homeLink;
  protected readonly isHome = computed(() => pathOf(this.address()) === homeLink.route);
  protected readonly help = helpLink;
  protected readonly user = computed(() => this.member()?.user);
  /**
   * Null unless both parts are there: 'anne' and 'blanc' give { first: 'anne', last: 'BLANC' },
   * while 'anne' alone gives null.
   */
  protected readonly name = computed(() => {
    const { firstname, lastname } = this.user()?.civility ?? {};
    return firstname && lastname ? { first: firstname, last: lastname.toUpperCase() } : null;
  });
  protected readonly showFullName = signal(true);
  protected readonly logoutInProgress = signal(false);

  private readonly isPortability = this.store.selectSignal(selectIsPortability);
  /**
   * Before the services have arrived this is an empty list, so both menus can already be built.
   */
  private readonly serviceCategoryList = computed(() => this.services().services?.data ?? []);
  protected readonly mainMenu = computed(() =>
    mainMenu(this.serviceCategoryList(), this.isPortability()),
  );
  protected readonly slideInMenu = computed(() =>
    slideInMenu(this.serviceCategoryList(), this.isPortability()),
  );

  /** Unlike the others, its sub-menu only shows on its own pages. */
  protected readonly account = computed(() => {
    const hasBeneficiaries = this.user()?.isInsured && !!this.member()?.beneficiaryList.length;
    // Links are compared by identity, so `accountLinks` must hold the very `beneficiariesLink`
    // object. It stays for an insured member with at least one beneficiary.
    const links = accountLinks.filter((link) => link !== beneficiariesLink || hasBeneficiaries);
    // A copy, so that the shared first link does not gain a sub-menu. The mark is asked for the
    // copy with its links; without a mark the plain first link is shown.
    const entry = { ...accountLinks[0], links };
    return currentMark(entry, this.address()) ? entry : accountLinks[0];
  });

  constructor() {
    rootClass('has-member-header');
    // Taken here because `inject` needs the constructor's context, which is gone when the callback
    // runs.
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      // The measure waits half a second after the render; a header destroyed sooner cancels it.
      const timer = setTimeout(() => this.shortenWideName(), 500);
      destroyRef.onDestroy(() => clearTimeout(timer));
    });
  }

  protected logout(): void {
    // The running sign-out is checked first, so a second click neither asks the member again nor
    // signs out twice.
    if (this.logoutInProgress() || !this.mayLeave()) return;
    this.logoutInProgress.set(true);
    void this.authentification.logoutEmployeeArea();
  }

  private shortenWideName(): void {
    const name = this.fullName()?.nativeElement;
    if (!name) return;
    // A wrapped name would measure as narrow as its column. On one line, 214 pixels keep the full
    // name and 215 shorten it; the inline style then goes, and the style sheet rules again.
    name.style.whiteSpace = 'nowrap';
    if (name.offsetWidth >= widestName) this.showFullName.set(false);
    name.style.removeProperty('white-space');
  }
}
