import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '../configuration/environment';
import type { ServiceResult } from '../http/service-result';
import { hasOutlivedSession, wasExplained } from '../http/was-explained';
import { AuthentificationService } from '../session/authentification-service';
import { isCodeMissing } from './missing-code';
import { UIService } from './ui-service';

/** Turns a failed call into the end of the session, or into a popup, unless somebody has told it. */
@Injectable({ providedIn: 'root' })
export class ErrorService {
  private readonly authentification = inject(AuthentificationService);
  private readonly translate = inject(TranslateService);
  private readonly ui = inject(UIService);
  private readonly defaultLang = inject(ENVIRONMENT).defaultLang;

  httpError(error?: unknown): void {
    if (hasOutlivedSession(error)) return;
    if ((error as { status?: number } | null | undefined)?.status === 401) {
      this.authentification.clearSession(true);
    } else if (isCodeMissing(error)) {
      this.showError('', this.translate.instant('error.missingCode'));
    } else if (!wasExplained(error)) {
      this.showError(this.translate.instant('error.content'), '');
    }
  }

  /** Whether a service's call went through; its failure is told. */
  isDone(result: ServiceResult): boolean {
    if (!result.success) this.httpError(result.data);
    return result.success;
  }

  /** An empty title or message gives the generic one. */
  showError(title: string, message: string): void {
    const genericTitle = this.genericText('generic.errorTitle');
    const genericMessage = this.genericText('generic.errorMessage');
    this.ui.showAlert(title || genericTitle, message || genericMessage);
  }

  /** When the current language has failed to load, the error is still told in the default one. */
  private genericText(key: string): string {
    const text: string = this.translate.instant(key);
    if (text !== key) return text;
    this.translate.use(this.defaultLang);
    return this.translate.instant(key);
  }
}
