import {
  type AfterViewInit,
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  DestroyRef,
  ViewContainerRef,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Head and scrolling content of a dialog; `DialogService` opens it and says what it holds. */
@Component({
  selector: 'quorvane-dialog-frame',
  imports: [TranslatePipe],
  templateUrl: './dialog-frame.html',
  styleUrl: './dialog-frame.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DialogFrame implements AfterViewInit {
  readonly heading = input.required<string>();
  readonly button = input<'close' | 'back'>();
  /** Puts the content into its place. */
  readonly fill = input.required<(place: ViewContainerRef) => void>();
  readonly close = input.required<() => void>();

  private readonly place = viewChild.required('place', { read: ViewContainerRef });

  constructor() {
    const { body } = inject(DOCUMENT);
    body.classList.add('modal-show');
    inject(DestroyRef).onDestroy(() => {
      const isLast = body.querySelectorAll('quorvane-dialog-frame').length < 2;
      if (isLast) body.classList.remove('modal-show');
    });
  }

  ngAfterViewInit(): void {
    this.fill()(this.place());
  }
}
