import { DOCUMENT, Injectable, inject } from '@angular/core';
import { SETTINGS } from '@app/core/configuration/settings';

/** What the outside captcha service's script offers once it is there. */
export interface CaptchaApi {
  render(element: HTMLElement, options: CaptchaOptions): number;
}

export interface CaptchaOptions {
  sitekey: string;
  hl: string;
  callback: (answer: string) => void;
  'expired-callback': () => void;
}

type CaptchaWindow = Window & { grecaptcha?: CaptchaApi; onCaptchaLoad?: () => void };

const patience = 10_000;

/** Loads the outside captcha service's script, once for all captchas of the page. */
@Injectable({ providedIn: 'root' })
export class CaptchaScript {
  private readonly address = inject(SETTINGS).scripts.captcha;
  private readonly document = inject(DOCUMENT);
  private api?: Promise<CaptchaApi>;

  /** Rejects when the script can't be had; the next call tries again. */
  load(lang: string): Promise<CaptchaApi> {
    this.api ??= this.addScript(lang).catch((failure: unknown) => {
      this.api = undefined;
      throw failure;
    });
    return this.api;
  }

  private async addScript(lang: string): Promise<CaptchaApi> {
    if (!this.address) throw new Error('No captcha script in the settings');
    const window = this.document.defaultView as CaptchaWindow;
    const script = this.document.createElement('script');
    script.src = `${this.address}?onload=onCaptchaLoad&render=explicit&hl=${lang}`;
    try {
      await new Promise<void>((resolve, reject) => {
        window.onCaptchaLoad = resolve;
        script.onerror = reject;
        setTimeout(reject, patience);
        this.document.head.append(script);
      });
    } catch {
      script.remove();
      throw new Error('The captcha script did not load');
    }
    return window.grecaptcha as CaptchaApi;
  }
}
