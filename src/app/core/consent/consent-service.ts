import { ApplicationRef, DOCUMENT, Injectable, inject } from '@angular/core';
import { SETTINGS } from '../configuration/settings';
import { loadScript } from '../platform/load-script';
import { consentSettings } from './consent-settings';

/** What the application uses of the consent manager, a script with globals of its own. */
interface ConsentManager {
  user: Record<string, string>;
  job?: string[];
  added: Record<string, boolean>;
  init(settings: typeof consentSettings): void;
  load(): void;
  userInterface: { openPanel(): void; closePanel(): void };
}

interface ConsentWindow extends Window {
  tarteaucitron?: ConsentManager;
  tarteaucitronForceLanguage?: string;
  tarteaucitronIsLoaded?: boolean;
}

/** Asks visitors about cookies, and starts the analytics only for those who agree. */
@Injectable({ providedIn: 'root' })
export class ConsentService {
  private readonly document = inject(DOCUMENT);
  private readonly window: ConsentWindow = this.document.defaultView!;
  private readonly application = inject(ApplicationRef);
  private readonly analytics = inject(SETTINGS).analytics;

  /** Loads the manager once the first screen is there, so that it delays none. */
  async start(analyticsSite: string): Promise<void> {
    await this.application.whenStable();
    await loadScript(this.document, 'assets/consent/tarteaucitron.min.js').catch(() => undefined);
    const manager = this.window.tarteaucitron;
    if (!manager) return;
    if (this.analytics.script) {
      manager.user['matomoId'] = analyticsSite;
      manager.user['matomoHost'] = `${this.analytics.host}/`;
      manager.user['matomoCustomJSPath'] = this.analytics.script;
      manager.job = [...(manager.job ?? []), 'matomocloud'];
    }
    const { closePanel } = manager.userInterface;
    // The manager closes on Escape, also before it has drawn anything, and fails then.
    manager.userInterface.closePanel = () => this.root() && closePanel();
    manager.init(consentSettings);
  }

  /** Shows the choices made so far; the focus returns to where it was. */
  openPanel(): void {
    if (!this.root()) return;
    const opener = this.document.activeElement;
    this.window.addEventListener(
      'tac.close_panel',
      () => opener instanceof HTMLElement && opener.focus(),
      { once: true },
    );
    this.window.tarteaucitron?.userInterface.openPanel();
  }

  /** Builds banner and panel anew in a language; the answers stay. */
  changeConsentManagerLang(lang: string): void {
    if (this.window.tarteaucitronForceLanguage === lang) return;
    this.window.tarteaucitronForceLanguage = lang;
    const manager = this.window.tarteaucitron;
    if (!manager) return;
    this.root()?.remove();
    manager.added = {};
    this.window.tarteaucitronIsLoaded = false;
    manager.load();
  }

  private root(): HTMLElement | null {
    return this.document.getElementById('tarteaucitronRoot');
  }
}
