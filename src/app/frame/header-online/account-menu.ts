/*
 * Opens and closes the list of account links under one button and marks the link for the page on
 * show. `toggle` is the one writer of `isOpen`, so Escape, a press outside and focus landing
 * outside check that signal first and then go through the same toggle.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { accountLinks } from '../employee-menu';
import { type MenuLink, currentMark } from '../menu';
import { litAddress } from '../page-data';
import { showCustomMenu } from '../slide';

/** The member's own pages and the way out, under one button for narrow screens. */
@Component({
  selector: 'quorvane-account-menu',
  imports: [RouterLink, TranslatePipe],
  templateUrl: './account-menu.html',
  styleUrl: './account-menu.scss',
  host: {
    '(keydown.escape)': 'close()',
    '(document:pointerdown)': 'closeFromOutside($event.target)',
    '(document:focusin)': 'closeFromOutside($event.target)',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AccountMenu {
  readonly logout = output();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly button = viewChild.required<ElementRef<HTMLElement>>('button');
  private readonly list = viewChild.required<ElementRef<HTMLElement>>('list');
  private readonly address = litAddress();
  protected readonly links = accountLinks;
  protected readonly isOpen = signal(false);
  protected readonly isCurrent = computed(() => accountLinks.some((link) => this.markOf(link)));

  protected markOf(link: MenuLink): 'page' | 'true' | null {
    return currentMark(link, this.address());
  }

  protected toggle(): void {
    // The state comes from what `showCustomMenu` returns, not from negating the signal here.
    this.isOpen.set(showCustomMenu(this.list().nativeElement));
  }

  protected close(): void {
    // Without this check, Escape on a closed menu would toggle it open.
    if (!this.isOpen()) return;
    this.toggle();
    this.button().nativeElement.focus();
  }

  protected closeFromOutside(target: EventTarget | null): void {
    // The button lies inside the host, so a press on it is left to the button itself. Unlike
    // `close`, this leaves the focus where the user has just put it.
    if (this.isOpen() && !this.host.contains(target as Node)) this.toggle();
  }
}
