/*
 * Gathers the member's settings in the phone app, above all two switches: keeping the card offline
 * and logging in by biometrics. Each switch is a linked signal that starts from a loaded value and
 * can then be moved by hand. Both go through move, which shows the new position at once, has the
 * choice kept behind the loader and puts the switch back if that failed.
 */
import {
  ChangeDetectionStrategy,
  Component,
  type WritableSignal,
  computed,
  inject,
  linkedSignal,
  signal,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
import { screenLoad } from '@app/core/load/screen-load';
import { offlineCard } from '@app/core/pdf/offline-card';
import { PDFService } from '@app/core/pdf/pdf-service';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SecureLogin, type SecureLoginRecord } from '@app/core/session/secure-login';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { selectMember } from '@app/records/store/user-slice';
import { Page } from '@app/ui/page/page';
import { EmployeeAreaService } from '../../documents/employee-area-service';
import { Row } from './row';
import { Rows } from './rows';
import { TeletransmissionSign } from './teletransmission-sign';

/** Everything about the member and the app itself, one touch away. */
@Component({
  selector: 'quorvane-app-account',
  imports: [Page, RouterLink, Row, Rows, TeletransmissionSign, TranslatePipe],
  templateUrl: './account.html',
  styleUrl: './account.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Account {
  private readonly platform = inject(PlatformService);
  private readonly members = inject(EmployeeAreaUserService);
  private readonly employeeArea = inject(EmployeeAreaService);
  private readonly pdf = inject(PDFService);
  private readonly secureLogin = inject(SecureLogin);
  private readonly authentification = inject(AuthentificationService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);

  protected readonly isIOS = this.platform.isIOS();
  protected readonly currentLang = inject(TranslateService).currentLang;
  protected readonly member = inject(Store).selectSignal(selectMember);
  /**
   * The language is read as a signal, so the entry comes and goes when the member changes it; the
   * platform is merely asked along the way.
   */
  protected readonly replayOnboarding = computed(
    () => this.currentLang() === 'fr' && !this.platform.isBenefits(),
  );

  /** A consent that cannot be read counts as none, and so does one whose card this phone does not have. */
  protected readonly consent = screenLoad(
    () => 'consent',
    async () =>
      (await this.pdf.checkPdfFromMobileDevice(offlineCard))
        ? this.members.getConsentementCarteTiersPayantHorsLigne()
        : { success: true, data: false },
    { quiet: true },
  );
  /** Whether the member lets the phone keep the card for times without a connection. */
  protected readonly ctp = linkedSignal(() => this.consent.answer() ?? false);

  /**
   * Null until the constructor's read has come back. The two signals below derive from it, so till
   * then there is no method and the switch is off.
   */
  private readonly loginSS = signal<SecureLoginRecord | null>(null);
  protected readonly biometricMethod = computed(() => this.loginSS()?.biometricMethod);
  /**
   * Linked rather than computed, because move has to write to it. A new record in loginSS would
   * overrule the hand-set position.
   */
  protected readonly biometricAllowed = linkedSignal(() => !!this.loginSS()?.biometricAllowed);

  /**
   * The read is not awaited, so the page is drawn first and the biometric part fills in later.
   */
  constructor() {
    void this.secureLogin.readOwn().then((record) => this.loginSS.set(record));
  }

  /**
   * The consent is recorded first and the phone's copy follows only on success: switching on
   * stores the card, switching off deletes it. If recording fails, the file is left alone and move
   * turns the switch back.
   */
  protected ctpAllowed(isAllowed: boolean): Promise<void> {
    return this.move(this.ctp, isAllowed, async () => {
      const result = await this.members.setConsentementCarteTiersPayantHorsLigne(isAllowed);
      if (result.success && isAllowed) await this.keepCard();
      if (result.success && !isAllowed) await this.pdf.clearDeviceDataFile(offlineCard);
      return result;
    });
  }

  /**
   * Call it only once loginSS holds a record, as the assertion checks nothing at run time. The
   * spread keeps the record's other fields and replaces just the flag. loginSS itself is not
   * updated, so the switch keeps the position set by move.
   */
  protected toggleBiometricAllowed(biometricAllowed: boolean): Promise<void> {
    const record = this.loginSS()!;
    return this.move(this.biometricAllowed, biometricAllowed, () =>
      toServiceResult(this.secureLogin.write({ ...record, biometricAllowed })),
    );
  }

  protected logout(): void {
    this.authentification.clearSession();
  }

  /**
   * Without a card nothing is stored, yet the consent stands, since the caller returns the result
   * of the consent alone. Reading ctp after the await works because move has already set it to
   * true; it is false here only if the switch was turned back in the meantime.
   */
  private async keepCard(): Promise<void> {
    const card = await this.employeeArea.getThirdPartyCard();
    // The member may have thought better of it meanwhile.
    if (card && this.ctp()) await this.pdf.storePdfForMobileDevice(card, offlineCard);
  }

  /** A switch whose choice could not be kept goes back. */
  private async move(
    position: WritableSignal<boolean>,
    isOn: boolean,
    keep: () => Promise<ServiceResult>,
  ): Promise<void> {
    // Set before the work starts: the switch answers the finger at once, and keepCard relies on
    // finding the new position.
    position.set(isOn);
    const result = await this.loader.withLoader(keep);
    // Going back means the opposite of what was asked: a failed switch to true ends at false. This
    // holds as long as move is called only for a real change.
    if (!this.errors.isDone(result)) position.set(!isOn);
  }
}
