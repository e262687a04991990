import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  DestroyRef,
  type TemplateRef,
  type ViewRef,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { DialogService } from '../dialog/dialog-service';

/** Up to this width a panel opens over the page instead of standing in it. */
const narrowScreen = '(max-width: 768px)';

/**
 * Content that stands in the page on a wide screen and opens over it, as a modal, on a narrow one.
 * What the member entered stays when the panel closes or the screen turns.
 */
@Component({
  selector: 'quorvane-side-panel',
  imports: [NgTemplateOutlet],
  templateUrl: './side-panel.html',
  styles: ':host { display: block; }',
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

  private readonly dialogs = inject(DialogService);
  private readonly content = viewChild.required<TemplateRef<unknown>>('content');
  protected readonly isNarrow = signal(false);

  constructor() {
    const screen = inject(DOCUMENT).defaultView!.matchMedia(narrowScreen);
    const update = () => this.isNarrow.set(screen.matches);
    update();
    screen.addEventListener('change', update);
    inject(DestroyRef).onDestroy(() => screen.removeEventListener('change', update));

    effect((onCleanup) => {
      if (!this.isNarrow() || !this.modal()) return;
      onCleanup(untracked(() => this.open()));
    });
  }

  /** The result closes it again. */
  private open(): () => void {
    let view: ViewRef | undefined;
    let isWanted = true;
    const dialog = this.dialogs.fill(
      { heading: this.heading(), button: this.back() ? 'back' : 'close', closesOutside: true },
      (place) => (view = place.createEmbeddedView(this.content())),
    );
    void dialog.closed.then(() => isWanted && this.closed.emit());
    return () => {
      isWanted = false;
      // At once: the page may want the content back where it stood.
      view?.destroy();
      dialog.close();
    };
  }
}
