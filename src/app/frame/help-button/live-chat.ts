import { DOCUMENT, Injectable, inject } from '@angular/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { SETTINGS } from '@app/core/configuration/settings';
import { loadScript } from '@app/core/platform/load-script';
import { SessionRecord } from '@app/core/session/session-record';
import { prechatSettings } from '@app/records/member/prechat-settings';

/** Global of the vendor's script. */
interface ChatWindow extends Window {
  embedded_svc?: {
    settings: object;
    init(...args: unknown[]): void;
    /** There once a chat can begin. */
    liveAgentAPI?: { clearSession(): void };
  };
}

/** The outside live chat. Once started it stays in the page, whatever the route. */
@Injectable({ providedIn: 'root' })
export class LiveChat {
  private readonly document = inject(DOCUMENT);
  private readonly window = this.document.defaultView as ChatWindow;
  private readonly settings = inject(SETTINGS).liveChat;
  private readonly account = this.settings[inject(ENVIRONMENT).env];
  private readonly session = inject(SessionRecord);
  private isStarted = false;

  constructor() {
    // Ends the talk, and closes its window.
    this.session.left.subscribe(() => this.window.embedded_svc?.liveAgentAPI?.clearSession());
  }

  async start(): Promise<void> {
    if (this.isStarted) {
      // Somebody may have signed out since, and must not be taken for the next one.
      this.tellWhoAsks();
      return;
    }
    const { url_src } = this.account;
    const isThere = !!this.window.embedded_svc;
    if (!isThere && !url_src) return;
    this.isStarted = true;
    if (isThere) {
      this.initialise(this.settings.publicServiceAddress);
      return;
    }
    try {
      await loadScript(this.document, url_src);
      this.initialise();
    } catch {
      // No chat here; the next page with a help button tries again.
      this.isStarted = false;
    }
  }

  private tellWhoAsks(): void {
    const chat = this.window.embedded_svc;
    if (chat) Object.assign(chat.settings, prechatSettings(this.session.readSession()));
  }

  private initialise(loadBalancer?: string): void {
    const chat = this.window.embedded_svc;
    if (!chat) return;
    Object.assign(chat.settings, {
      displayHelpButton: true,
      language: 'fr',
      defaultMinimizedText: "Besoin d'aide ?",
      disabledMinimizedText: 'Tous les agents sont hors-ligne',
      loadingText: 'Veuillez patienter',
      enabledFeatures: ['LiveAgent'],
      entryFeature: 'LiveAgent',
      avatarImgURL: '/assets/images/salesforce/avatar-chat.png',
    });
    this.tellWhoAsks();
    const { account } = this;
    chat.init(
      account.salesforce_url,
      account.salesforce_url_force,
      loadBalancer,
      account.salesforce_code,
      'LiveChat',
      {
        baseLiveAgentContentURL: account.baseLiveAgentContentURL,
        deploymentId: account.deploymentId,
        buttonId: account.buttonId,
        baseLiveAgentURL: account.baseLiveAgentURL,
        eswLiveAgentDevName: account.eswLiveAgentDevName,
        isOfflineSupportEnabled: account.isOfflineSupportEnabled,
      },
    );
    setTimeout(() => this.chooseButton(), 2000);
  }

  /** The assistant's call button stands in while no agent is there. */
  private chooseButton(): void {
    const chatButton = this.document.querySelector('.uiButton');
    const callButton = this.document.querySelector<HTMLElement>('.LivingActorACallButton');
    if (!chatButton || !callButton) return;
    const isOffline = chatButton.classList.contains('helpButtonDisabled');
    callButton.style.display = isOffline ? 'block' : 'none';
  }
}
