import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { selectLivret } from '@app/records/store/slices';
import { EmployeeAreaPdfService } from '../../documents/employee-area-pdf-service';
import { EmployeeAreaService } from '../../documents/employee-area-service';

/** Opens the booklet of guarantees, for all but the members who are known to have none. */
@Component({
  selector: 'quorvane-link-livret-garantie',
  imports: [TranslatePipe],
  template: `
    @if (livret().livret !== false) {
      <button type="button" class="btn btn-link" (click)="open()">
        <span class="im-livret"></span>
        {{ 'employeeArea.account.mutuelle.btn.guarantee' | translate }}
      </button>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LinkLivretGarantie {
  private readonly employeeArea = inject(EmployeeAreaService);
  protected readonly livret = inject(Store).selectSignal(selectLivret);

  constructor() {
    const documents = inject(EmployeeAreaPdfService);
    // A failed check counts as no booklet, and may do better now.
    if (!this.livret().livret) void documents.isWelcomeDocumentExist();
  }

  protected open(): void {
    void this.employeeArea.getWelcomeDoc();
  }
}
