/*
 * Builds tiles whose open function carries all it needs, so a page can show and open them without
 * knowing where a document comes from. Three tiles are fixed; the others are made from lists.
 * Provident tiles hold their content from the start, while those of the benefits edition hold a
 * reference and fetch the file when opened. A file fetched here passes through the loader, then
 * through ErrorService, and is shown only if that counts it as done.
 */
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { type Observable, map } from 'rxjs';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { PDFService } from '@app/core/pdf/pdf-service';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import {
  type BenefitsDocumentEntry,
  EmployeeAreaPdfService,
} from '../../documents/employee-area-pdf-service';
import { EmployeeAreaService } from '../../documents/employee-area-service';

export interface Tile {
  /** Translation key or text. */
  heading: string;
  /** Class of the pictogram. */
  icon: string;
  /**
   * The result is unknown because the ways of opening differ; a caller can wait for the end but
   * should not read the value.
   */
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
    open: () => this.employeeArea.getWelcomeDoc(),
  };

  readonly insurerNotice: Tile = {
    heading: 'employeeArea.account.document.btn.insurerNotice',
    icon: 'im-contrat',
    open: async () => {
      const notice = await this.loader.withLoader(() => this.documents.getInsurerNotice());
      // Translated when the tile is opened, not when it is built: this service lives as long as
      // the application, and the language may change meanwhile.
      const name = this.translate.instant('employeeArea.pdf.filename.insurerNotice') as string;
      if (this.errors.isDone(notice)) await this.pdf.show(notice.data, name);
    },
  };

  /** They come one by one, each with its content. */
  provident(): Observable<Tile[]> {
    // Each emission is a whole list. The documents page keeps only the latest one, so a source
    // that emitted just the additions would make earlier tiles vanish.
    return this.documents.getPrevDocuments().pipe(
      map((list) =>
        list.map(({ base64, typeFile }) => ({
          heading: typeFile,
          icon: 'im-document',
          // The closure holds the content, so no loader and no check of an answer are needed here.
          // The type serves both as heading and as name.
          open: () => this.pdf.show(base64, typeFile),
        })),
      ),
    );
  }

  /** The documents of the benefits edition. */
  benefits(): Promise<ServiceResult<Tile[]>> {
    const toTile = ({ name, topDoc }: BenefitsDocumentEntry): Tile => ({
      heading: name,
      icon: 'im-document',
      open: async () => {
        // topDoc picks the file, and name is only what the member reads. The file is fetched again
        // at each opening, as nothing here keeps it.
        const file = await this.loader.withLoader(() => this.documents.getPdf(topDoc, 'benefits'));
        if (this.errors.isDone(file)) await this.pdf.show(file.data, name);
      },
    });
    return readAnswer(this.documents.getBenefitsDocumentList(), (list) => list.map(toTile));
  }
}
