import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { type Observable, map } from 'rxjs';
import type { ServiceResult } from '@app/core/http/service-result';
import { PDFService } from '@app/core/pdf/pdf-service';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { EmployeeAreaPdfService } from '../../documents/employee-area-pdf-service';
import { EmployeeAreaService } from '../../documents/employee-area-service';

export interface Tile {
  /** Translation key or text. */
  heading: string;
  /** Class of the pictogram. */
  icon: string;
  open: () => Promise<unknown>;
}

/** The documents that a member may have, as tiles that know how to open them. */
@Injectable({ providedIn: 'root' })
export class DocumentTiles {
  private readonly documents = inject(EmployeeAreaPdfService);
  private readonly employeeArea = inject(EmployeeAreaService);
  private readonly pdf = inject(PDFService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly translate = inject(TranslateService);

  readonly card: Tile = {
    heading: 'employeeArea.account.document.btn.carteTiers',
    icon: 'im-carte-tiers-payant',
    open: () => this.employeeArea.getMemberCards(),
  };

  readonly booklet: Tile = {
    heading: 'employeeArea.account.document.btn.guarantee',
    icon: 'im-livret',
    open: () => this.employeeArea.openWelcomeDocument(),
  };

  readonly insurerNotice: Tile = {
    heading: 'employeeArea.account.document.btn.insurerNotice',
    icon: 'im-contrat',
    open: async () => {
      const notice = await this.loader.withLoader(() => this.documents.getInsurerNotice());
      const name = this.translate.instant('employeeArea.pdf.filename.insurerNotice') as string;
      if (notice.success) await this.pdf.show(notice.data, name);
      else this.errors.httpError(notice.data);
    },
  };

  /** They come one by one, each with its content. */
  provident(): Observable<Tile[]> {
    return this.documents.getPrevDocuments().pipe(
      map((list) =>
        list.map(({ base64, typeFile }) => ({
          heading: typeFile,
          icon: 'im-document',
          open: () => this.pdf.show(base64, typeFile),
        })),
      ),
    );
  }

  /** The documents of the benefits edition. */
  async benefits(): Promise<ServiceResult<Tile[]>> {
    const list = await this.documents.getBenefitsDocumentList();
    if (!list.success) return list;
    const data = list.data.map(({ name, topDoc }) => ({
      heading: name,
      icon: 'im-document',
      open: async () => {
        // A failure has been told there.
        const file = await this.loader.withLoader(() => this.documents.getPdf(topDoc, 'benefits'));
        if (file.success) await this.pdf.show(file.data, topDoc);
      },
    }));
    return { success: true, data };
  }
}
