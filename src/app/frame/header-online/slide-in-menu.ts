/*
 * Drives the narrow-screen menu from one signal, `isOpen`, which starts from the body's class and
 * afterwards takes what the shared `showMobileMenu` returns. Escape, Back, a navigation and a
 * press outside all lead to the same toggle, each after a check that the menu is open. While it is
 * open, Tab goes round inside it.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  ElementRef,
  effect,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationSkipped, NavigationStart, Router, RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { closeOnBack } from '@app/core/platform/close-on-back';
import { type MenuEntry, currentMark } from '../menu';
import { litAddress } from '../page-data';
import { openMenu, showMobileMenu } from '../slide';

/**
 * The menu of narrow screens with its button. The page's body holds whether it is open, so that it
 * stays so in a new header; another page closes it.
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
  private readonly address = litAddress();
  protected readonly isOpen = signal(inject(DOCUMENT).body.classList.contains('show-menu'));
  protected readonly openMenu = openMenu;

  constructor() {
    effect((onCleanup) => {
      // The Back handler lasts as long as the menu is open: the cleanup runs when the signal
      // changes or the component is destroyed, so no handler outlives its menu.
      if (this.isOpen()) onCleanup(closeOnBack(() => this.close()));
    });
    inject(Router)
      .events.pipe(
        // Skipped: Back to a page that has not been left yet.
        filter((event) => event instanceof NavigationStart || event instanceof NavigationSkipped),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.close());
  }

  protected markOf(entry: MenuEntry): 'page' | 'true' | null {
    return currentMark(entry, this.address());
  }

  protected showMobileMenu(): void {
    this.isOpen.set(showMobileMenu());
  }

  protected close(): void {
    // Navigations call this whether or not the menu is open; without the check they would open a
    // closed menu and pull the focus to its button.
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
    // An element that is not rendered has no client rects, so hidden links do not count as the
    // first or last stop.
    const stops = [...this.host.querySelectorAll<HTMLElement>('a, button')].filter(
      (stop) => stop.getClientRects().length > 0,
    );
    const [first, last] = [stops[0], stops[stops.length - 1]];
    // Angular's `keydown.tab` does not match while Shift is held, hence two host bindings and one
    // direction test here.
    const isBackwards = (event as KeyboardEvent).shiftKey;
    // With stops button, A and B, Tab on B goes to the button and Shift+Tab on the button goes to
    // B; in between the browser moves the focus itself. With no stops nothing matches, and the
    // method ends here.
    if (document.activeElement !== (isBackwards ? first : last)) return;
    event.preventDefault();
    (isBackwards ? last : first).focus();
  }
}
