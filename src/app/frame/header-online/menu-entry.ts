import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { type MenuEntry as Entry, currentMark } from '../menu';
import { litAddress } from '../page-data';

/**
 * An entry of a header's main row; what stands inside it is its label. Its sub-menu stays open on its
 * own pages, and opens elsewhere while the pointer or the keyboard is on the entry.
 */
@Component({
  selector: 'quorvane-menu-entry',
  imports: [RouterLink, TranslatePipe],
  templateUrl: './menu-entry.html',
  styleUrl: './menu-entry.scss',
  host: {
    role: 'listitem',
    '[class.current]': '!!mark()',
    '[class.dismissed]': 'isDismissed()',
    '(pointerenter)': 'isDismissed.set(false)',
    '(focusout)': 'isDismissed.set(false)',
    '(document:keydown.escape)': 'dismiss()',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MenuEntry {
  readonly entry = input.required<Entry>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly link = viewChild.required<ElementRef<HTMLElement>>('link');
  private readonly address = litAddress();
  /** Closed by Escape, until the pointer or the focus comes anew. */
  protected readonly isDismissed = signal(false);
  protected readonly mark = computed(() => this.markOf(this.entry()));

  protected markOf(entry: Entry): 'page' | 'true' | null {
    return currentMark(entry, this.address());
  }

  protected dismiss(): void {
    if (this.host.contains(document.activeElement)) this.link().nativeElement.focus();
    this.isDismissed.set(true);
  }
}
