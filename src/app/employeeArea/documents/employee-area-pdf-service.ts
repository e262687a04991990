import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { type Observable, merge, scan } from 'rxjs';
import { BackOffice, type Reply } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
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
/** Each in the edition of either brand. */
const namedDocuments = [
  'medelune_plaquette',
  'medelune_tarif',
  'medelune_ba',
  'bulletin_portabilite',
];
const documents = '/backoffice/api/documents';

/** Fetches the member's documents, PDF files as Base64 text. Other services show them. */
@Injectable({ providedIn: 'root' })
export class EmployeeAreaPdfService {
  private readonly backOffice = inject(BackOffice);
  private readonly user = inject(UserService);
  private readonly store = inject(Store);
  private readonly translate = inject(TranslateService);
  private readonly documentService = inject(DocumentService);

  /** The documents that have come so far, again at each arrival; those that fail are left out. */
  getPrevDocuments(): Observable<ProvidentDocument[]> {
    const lang = this.language();
    const requests = providentTypes.map(async (type) => {
      const file = await this.fetch(`${documents}/hr/prev/topDoc/${type}/langue/${lang}`);
      const typeFile: string = this.translate.instant(`employeeArea.account.document.${type}`);
      return { base64: file.success && file.data, typeFile };
    });
    return merge(...requests).pipe(
      scan(
        (list: ProvidentDocument[], { base64, typeFile }) =>
          base64 ? [...list, { base64, typeFile }] : list,
        [],
      ),
    );
  }

  /** The list is always asked for in French: its names are the application's own. */
  getBenefitsDocumentList(): Promise<ServiceResult<BenefitsDocumentEntry[]>> {
    return readAnswer(
      this.backOffice.get<({ typeDoc: string } | null)[]>(`${documents}/hr/langue/fr`),
      (entries) =>
        entries
          .map((entry) => entry?.typeDoc ?? '')
          .filter((typeDoc) => benefitsTypes.includes(typeDoc))
          .map((typeDoc) => ({
            name: this.translate.instant(`employeeArea.benefits.documents.${typeDoc}`),
            topDoc: typeDoc,
          })),
    );
  }

  /** The status tells a card in the making (204) from one that cannot be issued (404). */
  async getCarteTiersPayant(): Promise<Reply<string>> {
    const card = await this.readText(`${documents}/${this.loginN9()}/carte`);
    return card.success ? { ...card, data: withoutQuotes(card.data) } : card;
  }

  async hasAssisterCard() {
    const reply = await this.backOffice.get(`${documents}/hr/carte/assistance/exist`);
    return { ...reply, hasCard: reply.success && isTrue(reply.data) };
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
    const { success, data } = await this.backOffice.get<boolean>(path, {
      contentType: 'multipart/form-data',
    });
    return { success, isExist: data === true };
  }

  /** `type` is a letter or a name such as "bulletin_portabilite". */
  getPdf(type: string, kind: 'benefits' | '' = '') {
    const owner = kind === 'benefits' ? `hr/userId/${this.loginN9()}` : this.loginN9();
    return this.fetch(`${documents}/${owner}/type/${pathSegment(type)}`);
  }

  /** The names that `getPdf` knows. */
  getSlugList(): string[] {
    return namedDocuments.flatMap((name) => [name, `${name}_sandrel`]);
  }

  /** Has the answer in the store as well, where menus and pages read it; a failed check means no. */
  async isWelcomeDocumentExist() {
    const { success, data } = await this.documentService.verifierExistenceLivretAccueil(
      this.loginN9(),
    );
    const isExist = data === true;
    this.store.dispatch(livret.set(isExist));
    return { success, isExist };
  }

  private fetch(path: string) {
    return readAnswer(this.readText(path), withoutQuotes);
  }

  private readText(path: string) {
    return this.backOffice.get<string | null>(path, { as: 'text' });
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
