import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { type ServerErrorBody, serverErrorBody } from '@app/core/http/server-error-body';
import type { ServiceFailure } from '@app/core/http/service-result';
import { UIService } from '@app/core/popup/ui-service';

/** "Sign in again": the login has changed. In a failure the password has not, and `error` is why. */
export const backToLogin = 'back-login';

/** Translation keys of a title and a text. */
type Reason = [title: string, text: string];

type Refusal = ServerErrorBody & { data?: { message?: string }; status?: number };

const passwordKept = 'login.popup.passwordKept';
const used = 'account.settings.updateLogin.error';
const identical = 'login.popup.error.identicalPassword';
const unauthorized = 'login.popup.error.unauthorizedCharacter';

function reasonOf(failure: unknown): Reason | undefined {
  const { code, data, status } = serverErrorBody(failure) as Refusal;
  const rules = data?.message ?? '';
  if (failure instanceof HttpErrorResponse && failure.status === 409) {
    return [`${used}.title`, `${used}.content`];
  }
  if (code === 'IDENTICAL_TO_PREVIOUS_PASSWORD' || rules.includes('identical to previous')) {
    return [`${identical}.title`, `${identical}.body`];
  }
  if (code === 'UNAUTHORIZED_CHARACTER') return [`${unauthorized}.title`, `${unauthorized}.body`];
  if (status === 429) return ['Information', 'login.popup.error.mutilple.password'];
  return rules.includes('password rules')
    ? [`${passwordKept}.title`, 'form.error.newPasswordValidator']
    : undefined;
}

/** Tells members and HR managers alike why the back office refuses a new login or password. */
@Injectable({ providedIn: 'root' })
export class CredentialRefusals {
  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);

  /** False when the back office has not said why, and nothing is told. */
  isExplained({ data, error }: ServiceFailure): boolean {
    const isLoginChanged = data === backToLogin;
    const reason = reasonOf(isLoginChanged ? error : data);
    if (isLoginChanged) {
      this.tell(`${passwordKept}.title`, reason?.[1], `${passwordKept}.content`);
    } else if (reason) this.tell(...reason);
    return isLoginChanged || !!reason;
  }

  /** The present password is told without asking, before a new login that goes with it is changed. */
  isPresent(newPassword: string, presentPassword: string): boolean {
    const isPresent = newPassword === presentPassword;
    if (isPresent) this.tell('', 'form.error.showResetPasswordIdentical');
    return isPresent;
  }

  private tell(title: string, ...lines: (string | undefined)[]): void {
    const text = (key: string) => key && (this.translate.instant(key) as string);
    const message = lines.map((line) => line && `<p>${text(line)}</p>`).join('');
    this.ui.showAlert(text(title), message);
  }
}
