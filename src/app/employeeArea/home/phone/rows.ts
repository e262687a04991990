import { ChangeDetectionStrategy, Component } from '@angular/core';

/** A card of lines that a finger opens, with a hairline between them. */
@Component({
  selector: 'quorvane-rows',
  template: '<ng-content />',
  styles: `
    :host {
      display: grid;
      gap: 1px;
      overflow: clip;
      background: var(--line);
    }
  `,
  host: { class: 'card' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Rows {}
