import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  Injector,
  afterNextRender,
  inject,
  input,
  model,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { bringIntoView } from '../page/bring-into-view';

/**
 * A block that its head opens and closes; its host can do both through `open`. What is typed inside
 * stays while it is closed. An element marked `footer` stands below and is always in sight.
 *
 *     <quorvane-folding-block heading="Mon premier enfant" person="Manon" [done]="ok" [(open)]="isOpen">
 */
@Component({
  selector: 'quorvane-folding-block',
  imports: [TranslatePipe],
  templateUrl: './folding-block.html',
  styleUrl: './folding-block.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FoldingBlock {
  /** Translation key or text. */
  readonly heading = input.required<string>();
  readonly person = input('');
  /** Whether the block's form is confirmed; without a value the head has no state ring. */
  readonly done = input<boolean>();
  readonly open = model(false);

  private readonly head = viewChild.required<ElementRef<HTMLElement>>('head');
  private readonly injector = inject(Injector);

  /** Opens the block for a button that is folded away in turn: people go on from its head. */
  lead(): void {
    this.open.set(true);
    const goOn = () => {
      const head = this.head().nativeElement;
      head.focus({ preventScroll: true });
      bringIntoView(head);
    };
    afterNextRender({ read: goOn }, { injector: this.injector });
  }
}
