import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { PDFService } from '@app/core/pdf/pdf-service';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { DecompteService } from './decompte-service';

/** `/mon-espace/mes-decomptes-pdf/:name` has nothing to show but the statement itself. */
@Component({
  selector: 'quorvane-decompte-dpf',
  template: '',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DecomptePdf {
  private readonly statements = inject(DecompteService);
  private readonly pdf = inject(PDFService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly translate = inject(TranslateService);

  constructor() {
    void this.open(inject(ActivatedRoute).snapshot.params['name']);
  }

  private async open(name: string): Promise<void> {
    const statement = await this.loader.withLoader(() => this.statements.getPdf(name));
    if (!statement.success) return this.errors.httpError(statement.data);
    const title = this.translate.instant('employeeArea.pdf.filename.decompte');
    this.pdf.openPDFForWeb(statement.data, title);
  }
}
