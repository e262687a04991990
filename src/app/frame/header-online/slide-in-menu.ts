import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  ElementRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { currentAddress } from '@app/core/platform/current-address';
import { type MenuEntry, currentMark } from '../menu';
import { openMenu, showMobileMenu } from '../slide';

/**
 * The menu of narrow screens with its button. The page's body holds whether it is open, so that it
 * stays so when a new page brings a new header.
 */
@Component({
  selector: 'quorvane-slide-in-menu',
  imports: [RouterLink, TranslatePipe],
  templateUrl: './slide-in-menu.html',
  styleUrl: './slide-in-menu.scss',
  host: {
    '(keydown.escape)': 'close()',
    '(document:pointerdown)': 'closeFromOutside($event.target)',
    '(keydown.tab)': 'keepFocusInside($event)',
    '(keydown.shift.tab)': 'keepFocusInside($event)',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SlideInMenu {
  readonly entries = input.required<MenuEntry[]>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly button = viewChild.required<ElementRef<HTMLElement>>('button');
  private readonly address = currentAddress();
  protected readonly isOpen = signal(inject(DOCUMENT).body.classList.contains('show-menu'));
  protected readonly openMenu = openMenu;

  protected markOf(entry: MenuEntry): 'page' | 'true' | null {
    return currentMark(entry, this.address());
  }

  protected showMobileMenu(): void {
    this.isOpen.set(showMobileMenu());
  }

  protected close(): void {
    if (!this.isOpen()) return;
    this.showMobileMenu();
    this.button().nativeElement.focus();
  }

  protected closeFromOutside(target: EventTarget | null): void {
    if (this.isOpen() && !this.host.contains(target as Node)) this.showMobileMenu();
  }

  /** The button belongs to the round: it closes the menu. */
  protected keepFocusInside(event: Event): void {
    if (!this.isOpen()) return;
    const stops = [...this.host.querySelectorAll<HTMLElement>('a, button')].filter((stop) =>
      stop.checkVisibility(),
    );
    const [first, last] = [stops[0], stops[stops.length - 1]];
    const isBackwards = (event as KeyboardEvent).shiftKey;
    if (document.activeElement !== (isBackwards ? first : last)) return;
    event.preventDefault();
    (isBackwards ? last : first).focus();
  }
}
