import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  DestroyRef,
  type ElementRef,
  effect,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Up to this width a panel opens over the page instead of standing in it. */
const narrowScreen = '(width <= 768px)';

/**
 * Content that stands in the page on a wide screen and opens over it, as a modal, on a narrow one.
 * What the member entered stays when the panel closes or the screen turns.
 */
@Component({
  selector: 'quorvane-side-panel',
  imports: [NgTemplateOutlet, TranslatePipe],
  templateUrl: './side-panel.html',
  styleUrl: './side-panel.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SidePanel {
  readonly heading = input.required<string>();
  /** On a narrow screen, whether the panel is open. */
  readonly modal = input(false);
  /** The panel goes back to what it came from instead of closing. */
  readonly back = input(false);
  /** The member closed the modal. */
  readonly closed = output();

  private readonly document = inject(DOCUMENT);
  private readonly dialog = viewChild<ElementRef<HTMLDialogElement>>('dialog');
  protected readonly isNarrow = signal(false);

  constructor() {
    const screen = this.document.defaultView!.matchMedia(narrowScreen);
    const update = () => this.isNarrow.set(screen.matches);
    update();
    screen.addEventListener('change', update);

    inject(DestroyRef).onDestroy(() => screen.removeEventListener('change', update));

    effect((onCleanup) => {
      const dialog = this.dialog()?.nativeElement;
      if (!dialog) return;
      const { activeElement, body } = this.document;
      dialog.showModal();
      // A click beside the panel lands on the dialog itself.
      dialog.addEventListener('click', ({ target }) => target === dialog && dialog.close());
      body.classList.add('modal-show');

      onCleanup(() => {
        body.classList.remove('modal-show');
        // A dialog that leaves the page without having been closed takes the focus with it.
        (activeElement as HTMLElement | null)?.focus();
      });
    });
  }
}
