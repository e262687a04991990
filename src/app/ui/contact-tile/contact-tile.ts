import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** What stands in a tile of the contact pages: a pictogram, a title, and the details as content. */
@Component({
  selector: 'quorvane-contact-tile',
  imports: [TranslatePipe],
  template: `
    <span class="im-" [class]="icon()"></span>
    <h2>{{ heading() | translate }}</h2>
    <ng-content />
  `,
  styleUrl: './contact-tile.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactTile {
  readonly icon = input.required<'im-email' | 'im-courrier' | 'im-telephone'>();
  /** A translation key. */
  readonly heading = input.required<string>();
}
