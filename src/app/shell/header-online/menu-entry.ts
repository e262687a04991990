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
import { currentAddress } from '../current-address';
import { type MenuEntry as Entry, currentMark } from '../employee-menu';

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
    '[class.open]': 'isOpen()',
    '(pointerenter)': 'isOpen.set(true)',
    '(pointerleave)': 'isOpen.set(false)',
    '(focusin)': 'isOpen.set(true)',
    '(focusout)': 'isOpen.set(false)',
    '(document:keydown.escape)': 'dismiss()',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MenuEntry {
  readonly entry = input.required<Entry>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly link = viewChild.required<ElementRef<HTMLElement>>('link');
  private readonly address = currentAddress();
  protected readonly isOpen = signal(false);
  protected readonly mark = computed(() => this.markOf(this.entry()));

  protected markOf(entry: Entry): 'page' | 'true' | null {
    return currentMark(entry, this.address());
  }

  protected dismiss(): void {
    if (!this.isOpen()) return;
    if (this.host.contains(document.activeElement)) this.link().nativeElement.focus();
    this.isOpen.set(false);
  }
}
