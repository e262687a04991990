/*
 * Shows a setting under a heading with an optional edit button, and places the keyboard focus when
 * editing starts or ends. A press only emits `opened`; the host has to set `isEditing` in answer,
 * which hides the button. After that render an effect compares the input with the last state it
 * saw and chooses where the focus goes.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  ElementRef,
  afterRenderEffect,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { bringIntoView } from '../page/bring-into-view';
import { focusInView } from '../page/focus-in-view';

let count = 0;

/** A setting: what is saved, with a button to change it, or the form that the button opens. */
@Component({
  selector: 'quorvane-setting-card',
  imports: [TranslatePipe],
  template: `
    <header class="card-head">
      <h2 #title tabindex="-1" [id]="id">{{ heading() | translate }}</h2>
      @if (!isEditing() && canEdit()) {
        <button
          #button
          type="button"
          class="btn btn-link"
          [id]="id + '-edit'"
          [attr.aria-labelledby]="id + '-edit ' + id"
          (click)="opened.emit()"
        >
          {{ editLabel() | translate }}
        </button>
      }
    </header>
    <div class="card-body"><ng-content /></div>
  `,
  styles: `
    :host {
      display: block;
    }

    // A short button stays beside a long title.
    h2 {
      flex: 1 1 170px;
      outline: none;
    }
  `,
  host: { class: 'card' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SettingCard {
  readonly heading = input.required<string>();
  readonly editLabel = input('employeeArea.account.setting.overview.btn.edit');
  readonly canEdit = input(true);
  readonly isEditing = input(false);
  readonly opened = output();

  /**
   * Unique for each card, as the button's label is built from ids: the first card has `setting-1`
   * and its button `setting-1-edit`.
   */
  protected readonly id = `setting-${++count}`;
  private readonly document = inject(DOCUMENT);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly title = viewChild.required<ElementRef<HTMLElement>>('title');
  private readonly button = viewChild<ElementRef<HTMLElement>>('button');
  private wasEditing = false;

  constructor() {
    afterRenderEffect({
      read: () => {
        const isEditing = this.isEditing();
        // A card that starts closed stops here on its first run, so showing it takes no focus.
        if (isEditing === this.wasEditing) return;
        this.wasEditing = isEditing;
        if (isEditing) {
          bringIntoView(this.host);
          // The button that was pressed is no longer rendered. The heading can take the focus
          // through its `tabindex`, and `preventScroll` leaves the scrolling to the call above.
          this.title().nativeElement.focus({ preventScroll: true });
        } else if (this.document.activeElement === this.document.body) {
          // What was pressed has gone, and the focus with it. Without the long form the page is shorter,
          // and the card may have moved out of sight.
          focusInView((this.button() ?? this.title()).nativeElement);
        }
      },
    });
  }
}
