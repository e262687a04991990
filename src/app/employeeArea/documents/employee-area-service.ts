import { HttpErrorResponse } from '@angular/common/http';
import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { SETTINGS } from '@app/core/configuration/settings';
import { SessionOver } from '@app/core/http/session-over';
import { offlineCard } from '@app/core/pdf/offline-card';
import { PDFService } from '@app/core/pdf/pdf-service';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { PopupService } from '@app/core/popup/popup-service';
import { UIService } from '@app/core/popup/ui-service';
import { EDIT_PROFILE_SLUG } from '@app/core/reference/app-constants';
import { BiometricOffer } from './biometric-offer';
import { EmployeeAreaPdfService } from './employee-area-pdf-service';

/** What members read who have no third-party-payment card to see, by the status of the answer. */
const missingCardTexts: Record<number, string> = {
  204: 'Votre carte de tiers payant est en cours d’édition. Elle sera disponible très prochainement.',
  404: "La télétransmission n'étant pas activée, la carte de tiers payant est indélivrable.",
};
const cardFailure =
  'Nous rencontrons un problème technique pour l’affichage des cartes de tiers payant. ' +
  'Nous vous invitons à réessayer ultérieurement.';

const teletransmissionTexts = 'employeeArea.account.beneficiary.popup.teletransmission';

/** What several screens of the member's space offer alike. */
@Injectable({ providedIn: 'root' })
export class EmployeeAreaService {
  private readonly translate = inject(TranslateService);
  private readonly popups = inject(PopupService);
  private readonly router = inject(Router);
  private readonly documents = inject(EmployeeAreaPdfService);
  private readonly pdf = inject(PDFService);
  private readonly platform = inject(PlatformService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly ui = inject(UIService);
  private readonly biometricOffer = inject(BiometricOffer);
  private readonly document = inject(DOCUMENT);
  private readonly webAppUrl = inject(ENVIRONMENT).webAppUrl;
  private readonly booking = inject(SETTINGS).partners.booking;

  /** Asks whether to switch a person's teletransmission, then opens the request for it. */
  changeTeletransmission(isActive: boolean, firstname: string): void {
    const action = isActive ? 'actionDisabled' : 'actionEnabled';
    const text = (name: string) =>
      this.translate.instant(`${teletransmissionTexts}.${action}.${name}`) as string;
    const label = (name: string) =>
      this.translate.instant(`word.teletransmission.${action}.${name}`) as string;
    const paragraphs = ['paragraphe1', 'paragraphe2', ...(isActive ? [] : ['paragraphe3'])];

    void this.popups.showPopup(
      text('title'),
      [...paragraphs.map(text), `<strong>${text('question')}</strong>`]
        .map((paragraph) => `<p>${paragraph}</p>`)
        .join(''),
      isActive
        ? 'employeeArea-popup-teletransmission employeeArea-popup-login'
        : 'employeeArea-popup-teletransmission-on',
      [
        {
          text: label('cancel'),
          role: 'cancel',
          cssClass: isActive ? 'button-default' : 'btn-default',
        },
        { text: label('ok'), role: 'confirm', cssClass: 'button-positive' },
      ],
      ({ role }) => {
        if (role !== 'confirm') return;
        const change = isActive ? 0 : 1;
        void this.router.navigate([
          '/mon-espace/mes-demandes',
          EDIT_PROFILE_SLUG,
          change,
          firstname,
        ]);
      },
    );
  }

  /** Shows the card that the member's edition has, or says why there is none. */
  async getMemberCards(): Promise<void> {
    const isBenefits = this.platform.isBenefits();
    await this.loader.withLoader<unknown>(() =>
      isBenefits ? this.showAssistanceCard() : this.showThirdPartyCard(),
    );
    if (this.platform.isAppMobile()) await this.getLoginInSS();
  }

  /** The same on the phone's home; resolves to whether it was an assistance card. */
  getCTP(): Promise<boolean> {
    return this.loader.withLoader(async () => {
      if (!this.platform.isBenefits()) {
        await this.showThirdPartyCard();
        return false;
      }
      return this.showAssistanceCard();
    });
  }

  /** Opens the welcome booklet, wherever the application runs. */
  async getWelcomeDoc(): Promise<void> {
    if (this.platform.isAppMobile()) this.hideAssistant();
    const result = await this.loader.withLoader(() => this.documents.getWelcomeDocument());
    if (result.success && result.data) {
      await this.show(result.data, 'employeeArea.pdf.filename.welcomeDoc', 'livret.pdf');
    } else {
      this.errors.httpError(result.data);
    }
  }

  /** The same, for what the phone app alone offers. */
  async openLivretAccueilForAppMobile(): Promise<void> {
    if (this.platform.isAppMobile()) await this.getWelcomeDoc();
  }

  /** `type` and `kind` as in `getPdf`. */
  async openPdfForAppMobile(type: string, kind: 'benefits' | '' = ''): Promise<void> {
    const result = await this.loader.withLoader(() => this.documents.getPdf(type, kind));
    if (this.errors.isDone(result)) {
      await this.pdf.openPDFForAppMobile(result.data, `${type}.pdf`);
    }
  }

  openInExternalBrowserForAppMobile(address: string): void {
    this.platform.openUrlInExternalBrowser(address);
  }

  /** A document of the web application, by its path there. */
  openInternalPdfForAppMobile(path: string): void {
    // Without a slash, the path could go on with the name of the host.
    const address = encodeURI(this.webAppUrl + path.replace(/^\/*/, '/'));
    this.document.defaultView!.open(address, '_system', 'location=no,enableViewportScale=yes');
  }

  /** Opens the site where appointments with doctors are made. */
  redirectGeoloc(): void {
    this.platform.openUrlInExternalBrowser(this.booking);
  }

  /** The third-party-payment card as Base64 text. Whoever has none reads why. */
  async getThirdPartyCard(): Promise<string | undefined> {
    const card = await this.documents.getCarteTiersPayant();
    if (card.success && card.data) return card.data;
    this.tellOfCard(card.data, missingCardTexts[card.status]);
    return undefined;
  }

  openCTPPopup(message = ''): void {
    const text: string = message || this.translate.instant(cardFailure);
    this.ui.showAlert(this.translate.instant('Carte de tiers payant'), `<p>${text}</p>`);
  }

  /** Offers the sign-in by face or finger, to whom it has not been settled for. */
  getLoginInSS(): Promise<void> {
    return this.biometricOffer.getLoginInSS();
  }

  private async showThirdPartyCard(): Promise<void> {
    const card = await this.getThirdPartyCard();
    if (card) await this.show(card, 'employeeArea.pdf.filename.carteTiersPayant', offlineCard);
  }

  /** Resolves to whether the member has one. */
  private async showAssistanceCard(): Promise<boolean> {
    const check = await this.documents.hasAssisterCard();
    if (!check.hasCard) {
      this.tellOfCard(check.data);
      return false;
    }
    const card = await this.documents.getAssisterCard();
    if (card.success && card.data) {
      await this.show(card.data, 'employeeArea.pdf.filename.assisterCard', 'carte_assistance.pdf');
    } else {
      this.tellOfCard(card.data);
    }
    return true;
  }

  /** Why there is no card to see, unless it is for the end of the session. */
  private tellOfCard(answer: unknown, text = cardFailure): void {
    const isRefused = answer instanceof HttpErrorResponse && answer.status === 401;
    if (isRefused || answer instanceof SessionOver) this.errors.httpError(answer);
    else this.openCTPPopup(this.translate.instant(text));
  }

  /** Its button would stand on the document. */
  private hideAssistant(): void {
    const assistant = this.document.querySelector<HTMLElement>('.LivingActorACallButton');
    if (assistant) assistant.style.display = 'none';
  }

  /** The title is a translation key. */
  private show(base64: string, title: string, fileName: string): Promise<void> {
    return this.pdf.show(base64, this.translate.instant(title), fileName);
  }
}
