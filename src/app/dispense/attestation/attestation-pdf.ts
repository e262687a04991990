/*
 * Asks for the certificate and, once it has come, hands it to the PDF service to open in place of
 * the page. The load feeds two readers: the list state in the template, which has the text for a
 * failure, and the effect in the constructor, which waits for the answer.
 */
import { ChangeDetectionStrategy, Component, effect, inject } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { PDFService } from '@app/core/pdf/pdf-service';
import { HelpButton } from '@app/frame/help-button/help-button';
import { DispenseService } from '@app/records/exemption/dispense-service';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';

/** `/dispense/attestation` has nothing to show but the certificate that the employer fills in. */
@Component({
  selector: 'quorvane-attestation-pdf',
  imports: [HelpButton, ListState, Page, TranslatePipe],
  template: `
    <quorvane-page>
      <h1 id="page-title" class="visually-hidden">
        {{ 'dispense.pdf.filename.attestation' | translate }}
      </h1>
      <quorvane-list-state [load]="file" failed="employeeArea.pdf.notOpened" />
    </quorvane-page>
    <quorvane-cantoche-btn />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AttestationPdf {
  private readonly dispense = inject(DispenseService);
  private readonly pdf = inject(PDFService);
  private readonly translate = inject(TranslateService);
  /**
   * The key is constant because the request depends on nothing that is on the screen.
   */
  protected readonly file = screenLoad(
    () => 'certificate',
    () => this.dispense.getAttestationPdf(),
  );

  constructor() {
    effect(() => {
      const data = this.file.answer();
      // The effect also runs before the answer is there; reading answer() makes it run again when
      // that changes.
      if (data === undefined) return;
      const name: string = this.translate.instant('dispense.pdf.filename.attestation');
      // '_self' names the window the page is in, so no second tab is asked for.
      this.pdf.openPDFForWeb(data, name, '_self');
    });
  }
}
