/*
 * Draws the booklet's line from its state in the store, which has three cases. With null the line
 * is there but disabled and marked as expected; with false it is gone; with anything else it can
 * be pressed. The heading joins two translated halves, so the row receives a finished text instead
 * of a key.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { selectLivret } from '@app/records/store/slices';
import { EmployeeAreaService } from '../../documents/employee-area-service';
import { Row } from './row';

/** The welcome booklet, for members who have one. Its place is kept until that is known. */
@Component({
  selector: 'quorvane-app-dashboard-livret',
  imports: [Row, TranslatePipe],
  template: `
    @let livret = booklet().livret;
    @if (livret !== false) {
      <button
        type="button"
        quorvaneRow
        icon="im-livret"
        [class.expected]="livret === null"
        [disabled]="livret === null"
        [heading]="
          ('employeeArea.app.dashboard.livret1' | translate) +
          ' ' +
          ('employeeArea.app.dashboard.livret2' | translate)
        "
        detail="employeeArea.service.btnGuarantee"
        (click)="openLivret()"
      ></button>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LivretItem {
  private readonly service = inject(EmployeeAreaService);
  protected readonly booklet = inject(Store).selectSignal(selectLivret);

  /**
   * Reached only when the booklet is neither null nor false, as the button is otherwise disabled
   * or absent. The result is not waited for.
   */
  protected openLivret(): void {
    void this.service.openLivretAccueilForAppMobile();
  }
}
