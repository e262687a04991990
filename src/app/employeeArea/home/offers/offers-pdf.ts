/*
 * Loads the document that the slug names and opens it as soon as it has arrived. The slug is the
 * key of the load, the answer of the load sets off the effect, and the effect hands the data to
 * the PDF service. Meanwhile, or after a failure, the page shows the state of the load.
 */
import { ChangeDetectionStrategy, Component, effect, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { PDFService } from '@app/core/pdf/pdf-service';
import { EmployeeAreaPdfService } from '@app/employeeArea/documents/employee-area-pdf-service';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';

/** `/mon-espace/pdf/:slug` has nothing to show but the member's document of that name. */
@Component({
  selector: 'quorvane-offers-pdf',
  imports: [ListState, Page],
  template: `
    <quorvane-page>
      <quorvane-list-state [load]="file" failed="employeeArea.pdf.notOpened" />
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OffersPdf {
  /** "insurerNotice", or a type that `getPdf` knows. */
  readonly slug = input('');

  private readonly documents = inject(EmployeeAreaPdfService);
  private readonly pdf = inject(PDFService);
  private readonly translate = inject(TranslateService);
  protected readonly file = screenLoad(
    () => this.slug() ?? '',
    (slug) =>
      slug === 'insurerNotice' ? this.documents.getInsurerNotice() : this.documents.getPdf(slug),
  );

  constructor() {
    effect(() => {
      const data = this.file.answer();
      // Undefined means that there is nothing to open yet. "_self" names the current tab as the
      // target.
      if (data !== undefined) this.pdf.openPDFForWeb(data, this.fileName(), '_self');
    });
  }

  /**
   * Only the insurer's notice has a translated file name; another document is named after its
   * slug.
   */
  private fileName(): string {
    const slug = this.slug();
    return slug === 'insurerNotice'
      ? this.translate.instant('employeeArea.pdf.filename.insurerNotice')
      : slug;
  }
}
