import { HttpClient, type HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { EMPTY, type Observable, catchError, firstValueFrom, map, merge, scan } from 'rxjs';
import { apiOptions, apiResponseOptions } from '@app/core/http/api-options';
import { pathSegment } from '@app/core/http/path-segment';
import { toServiceResult } from '@app/core/http/service-result';
import { markExplained } from '@app/core/http/was-explained';
import { ErrorService } from '@app/core/popup/error-service';
import { DocumentService } from '@app/core/reference/document-service';
import { isTrue } from '@app/core/reference/values';
import { UserService } from '@app/core/session/user-service';
import { livret } from '@app/records/store/slices';

export interface ProvidentDocument {
  base64: string;
  /** The document's name in the language in which it came. */
  typeFile: string;
}

/** A document of the benefits edition. */
export interface BenefitsDocumentEntry {
  name: string;
  /** The letter of its type, by which it is fetched. */
  topDoc: string;
}

const providentTypes = ['B', 'A', 'L', 'E', 'M', 'D', 'G'];
const benefitsTypes = [...'EFIKLNRUVWXZ'];
const documents = '/backoffice/api/documents';

/** Fetches the member's documents, PDF files as Base64 text. Other services show them. */
@Injectable({ providedIn: 'root' })
export class EmployeeAreaPdfService {
  private readonly http = inject(HttpClient);
  private readonly user = inject(UserService);
  private readonly store = inject(Store);
  private readonly translate = inject(TranslateService);
  private readonly errors = inject(ErrorService);
  private readonly documentService = inject(DocumentService);

  /** The documents that have come so far, again at each arrival; those that fail are left out. */
  getPrevDocuments(): Observable<ProvidentDocument[]> {
    const lang = this.language();
    const requests = providentTypes.map((type) =>
      this.readText(`${documents}/hr/prev/topDoc/${type}/langue/${lang}`).pipe(
        map((base64) => ({
          base64,
          typeFile: this.translate.instant(`employeeArea.account.document.${type}`) as string,
        })),
        catchError(() => EMPTY),
      ),
    );
    return merge(...requests).pipe(
      scan((list: ProvidentDocument[], entry) => (entry.base64 ? [...list, entry] : list), []),
    );
  }

  /** The list is always asked for in French: its names are the application's own. */
  async getBenefitsDocumentList() {
    const result = await toServiceResult(
      firstValueFrom(
        this.http.get<({ typeDoc: string } | null)[] | null>(
          `${documents}/hr/langue/fr`,
          apiOptions({ quiet: true }),
        ),
      ),
    );
    if (!result.success || !result.data) return { success: false as const, data: result.data };
    const data = result.data
      .map((entry) => entry?.typeDoc ?? '')
      .filter((typeDoc) => benefitsTypes.includes(typeDoc))
      .map((typeDoc): BenefitsDocumentEntry => ({
        name: this.translate.instant(`employeeArea.benefits.documents.${typeDoc}`),
        topDoc: typeDoc,
      }));
    return { success: true as const, data };
  }

  /** The status tells a card in the making (204) from one that cannot be issued (404). */
  async getCarteTiersPayant() {
    const result = await toServiceResult(
      firstValueFrom(
        this.http.get(`${documents}/${this.loginN9()}/carte`, {
          ...apiResponseOptions({ quiet: true }),
          responseType: 'text',
        }),
      ),
    );
    if (result.success) {
      const { body, status } = result.data;
      return { success: true as const, data: withoutQuotes(body), status };
    }
    const { message, status } = result.data as HttpErrorResponse;
    return { success: false as const, data: message, status };
  }

  async hasAssisterCard() {
    const result = await toServiceResult(
      firstValueFrom(
        this.http.get<unknown>(
          `${documents}/hr/carte/assistance/exist`,
          apiOptions({ quiet: true }),
        ),
      ),
    );
    return result.success
      ? { success: true as const, hasCard: isTrue(result.data) }
      : { success: false as const };
  }

  getAssisterCard() {
    return this.fetch(`${documents}/hr/carte/assistance`);
  }

  getWelcomeDocument() {
    return this.fetch(`${documents}/hr/${this.loginN9()}/welcome`);
  }

  getInsurerNotice() {
    return this.fetch(`${documents}/hr/userId/${this.loginN9()}/type/N`);
  }

  async isInsurerNoticeExist() {
    const path = `${documents}/hr/userId/${this.loginN9()}/type/N/langue/${this.language()}/exist`;
    const options = apiOptions({ contentType: 'multipart/form-data', quiet: true });
    const result = await toServiceResult(firstValueFrom(this.http.get<boolean>(path, options)));
    return result.success
      ? { success: true as const, isExist: result.data === true }
      : { success: false as const };
  }

  /** `type` is a letter or a name such as "bulletin_portabilite". A failure is told here. */
  async getPdf(type: string, kind: 'benefits' | '' = '') {
    const owner = kind === 'benefits' ? `hr/userId/${this.loginN9()}` : this.loginN9();
    const result = await this.fetch(`${documents}/${owner}/type/${pathSegment(type)}`);
    if (!result.success) {
      this.errors.httpError(result.data);
      markExplained(result.data as HttpErrorResponse);
    }
    return result;
  }

  /** Has the answer in the store as well, where menus and pages read it; a failed check means no. */
  async isWelcomeDocumentExist() {
    const result = await toServiceResult(
      this.documentService.verifierExistenceLivretAccueil(this.loginN9()),
    );
    const isExist = result.success && result.data === true;
    this.store.dispatch(livret.set(isExist));
    return { success: result.success, isExist };
  }

  private fetch(path: string) {
    return toServiceResult(firstValueFrom(this.readText(path)));
  }

  private readText(path: string): Observable<string> {
    return this.http
      .get(path, { ...apiOptions({ quiet: true }), responseType: 'text' })
      .pipe(map(withoutQuotes));
  }

  private loginN9(): string {
    return this.user.getLoginN9() ?? '';
  }

  private language(): string {
    return this.translate.getCurrentLang() ?? 'fr';
  }
}

/** Some addresses answer with a JSON text, some with the bare text, one with either. */
function withoutQuotes(text: string | null): string {
  return (text ?? '').replace(/^"|"$/g, '');
}
