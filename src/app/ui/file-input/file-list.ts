import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Chosen files by their names, each with a button that takes it out. */
@Component({
  selector: 'quorvane-file-list',
  imports: [TranslatePipe],
  template: `
    @if (names().length) {
      <ul>
        @for (name of names(); track $index) {
          <li>
            <span class="im-document"></span>
            <span class="name">{{ name }}</span>
            <!-- A double click removes one: the next one has moved up. -->
            <button
              type="button"
              class="btn btn-icon"
              [attr.aria-label]="'employeeArea.message.inputFile.remove' | translate: { name }"
              (click)="$event.detail !== 2 && removed.emit($index); $event.stopPropagation()"
            >
              <span class="im-supr-doc"></span>
            </button>
          </li>
        }
      </ul>
    }
  `,
  styleUrl: './file-list.scss',
  // What was added is heard.
  host: { 'aria-live': 'polite' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FileList {
  readonly names = input.required<readonly string[]>();
  /** The place of the file in the list. */
  readonly removed = output<number>();
}
