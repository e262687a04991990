import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '../configuration/environment';
import { serverErrorBody } from '../http/server-error-body';
import type { ServiceFailure, ServiceResult } from '../http/service-result';
import { SessionOver } from '../http/session-over';
import { ModalService } from '../modal/modal-service';
import { AuthentificationService } from '../session/authentification-service';
import { withTexts } from '../translation/with-texts';
import { isCodeMissing } from './missing-code';
import { UIService } from './ui-service';

const serverErrorTexts: Partial<Record<string, string>> = {
  TECHNIQUE: 'TECHNIQUE',
  PARAMETRAGE_INCORRECT: 'PARAMETRAGE',
  RESSOURCE_EXTERNE: 'EXTERNE',
};

const clientErrors = [
  'NOT_FOUND',
  'WRONG_ARGUMENT',
  'MISSING_ARGUMENT',
  'BAD_FORMAT',
  'NO_OPEN_PENSION_SCHEME_FOUND',
  'UNPROCESSABLE_FILE',
];

/**
 * The one voice for failures. Nothing else tells of one: whoever calls the back office decides whether
 * anything is said, and hands the failure over here, with words of its own if it has better ones.
 */
@Injectable({ providedIn: 'root' })
export class ErrorService {
  private readonly authentification = inject(AuthentificationService);
  private readonly translate = inject(TranslateService);
  private readonly ui = inject(UIService);
  private readonly modals = inject(ModalService);
  private readonly defaultLang = inject(ENVIRONMENT).defaultLang;

  /** `words`: a text ready to show, for a failure that says nothing of the session or the line. */
  httpError(error?: unknown, words = ''): void {
    if (error instanceof SessionOver) return;
    if ((error as { status?: number } | null | undefined)?.status === 401) {
      this.authentification.expireSession();
    } else withTexts(this.translate, () => this.tell(error, words));
  }

  /** Whether a service's call went through; its failure is told, in the service's words or these. */
  isDone<Result extends ServiceResult>(
    result: Result,
    words?: string,
  ): result is Result & { success: true } {
    if (!result.success) this.httpError(causeOf(result), words ?? result.message);
    return result.success;
  }

  /** Whether the back office has named the kind of a failure, which is then told in the words for it. */
  isExplained(error: unknown): boolean {
    const kind = namedKind(error);
    if (kind) withTexts(this.translate, () => this.showKind(kind));
    return !!kind;
  }

  /** An empty title or message gives the generic one. */
  showError(title: string, message: string): void {
    const genericTitle = this.genericText('generic.errorTitle');
    const genericMessage = this.genericText('generic.errorMessage');
    this.ui.showAlert(title || genericTitle, message || genericMessage);
  }

  private tell(error: unknown, words: string): void {
    if (isCodeMissing(error)) this.showError('', this.translate.instant('error.missingCode'));
    // Words that were made before the texts had come are still their keys.
    else if (words) this.showError('', this.translate.instant(words));
    else this.explain(error);
  }

  /** The back office names the kind of most failures, and each kind has its own text. */
  private explain(error: unknown): void {
    const kind = kindOf(error);
    if (kind) this.showKind(kind);
    else this.showError(this.translate.instant('error.content'), '');
  }

  private showKind(kind: string): void {
    void this.modals.showModal({
      modalTitle: `responseInterceptor.${kind}.title`,
      modalContent: `responseInterceptor.${kind}.template`,
      modalBtns: [{ text: 'Ok', class: 'btn btn-primary button-positive', func: () => undefined }],
    });
  }

  /** When the current language has failed to load, the error is still told in the default one. */
  private genericText(key: string): string {
    const text: string = this.translate.instant(key);
    if (text !== key) return text;
    this.translate.use(this.defaultLang);
    return this.translate.instant(key);
  }
}

const causeOf = ({ data, error }: ServiceFailure) => data ?? error;

function kindOf(error: unknown): string | undefined {
  const isOther =
    error instanceof HttpErrorResponse && error.status === 500 && !isFile(error.error);
  return namedKind(error) ?? (isOther ? 'errorType.ELSE' : undefined);
}

function namedKind(error: unknown): string | undefined {
  if (!(error instanceof HttpErrorResponse)) return undefined;
  const { typeErreur = '' } = serverErrorBody(error);
  if (error.status !== 500) {
    return clientErrors.includes(typeErreur) ? `TypeErreurClient.${typeErreur}` : undefined;
  }
  const text = serverErrorTexts[typeErreur];
  return text && `errorType.${text}`;
}

/** Where a file or a text was asked for, the answer names no kind: nothing says that signing in again helps. */
const isFile = (body: unknown) =>
  typeof body === 'string' || body instanceof Blob || body instanceof ArrayBuffer;
