/*
 * Loads the statement named in the address and opens it in place of the page. The load is keyed by
 * the name input and shared by two readers: the template, which hands it to the list state, and
 * the effect, which waits for the data and passes it to the PDF service with a translated file
 * name.
 */
import { ChangeDetectionStrategy, Component, effect, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { PDFService } from '@app/core/pdf/pdf-service';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { DecompteService } from './decompte-service';

/** `/mon-espace/mes-decomptes-pdf/:name` has nothing to show but the statement itself. */
@Component({
  selector: 'quorvane-decompte-dpf',
  imports: [ListState, Page],
  template: `
    <quorvane-page>
      <quorvane-list-state [load]="file" failed="employeeArea.decompte.notOpened" />
    </quorvane-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DecomptePdf {
  /** From the address. */
  readonly name = input.required<string>();

  private readonly statements = inject(DecompteService);
  private readonly pdf = inject(PDFService);
  private readonly translate = inject(TranslateService);
  protected readonly file = screenLoad(this.name, (name) => this.statements.getPdf(name));

  constructor() {
    effect(() => {
      const data = this.file.answer();
      // The effect also runs while there is no answer yet. Only undefined counts as that: an empty
      // text would still be opened.
      if (data === undefined) return;
      const name: string = this.translate.instant('employeeArea.pdf.filename.decompte');
      this.pdf.openPDFForWeb(data, name, '_self');
    });
  }
}
