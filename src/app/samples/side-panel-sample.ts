/*
 * Shows a side panel that a button turns into a modal one, as on a phone.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { SidePanel } from '@app/ui/side-panel/side-panel';

@Component({
  selector: 'quorvane-side-panel-sample',
  imports: [SidePanel],
  template: `
    <section class="card">
      <header class="card-head"><h2>Side panel</h2></header>
      <div class="card-body">
        <button type="button" class="btn btn-secondary" (click)="isOpen.set(true)">
          On a phone
        </button>
        <quorvane-side-panel heading="Filtres" [modal]="isOpen()" (closed)="isOpen.set(false)">
          <label class="choice"><input type="checkbox" />Dans le panneau</label>
        </quorvane-side-panel>
      </div>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SidePanelSample {
  /**
   * Bound to `modal`; the panel is in the template either way. It has to go back to false on
   * `closed`, or the next press would set true over true and change nothing.
   */
  protected readonly isOpen = signal(false);
}
