/*
 * Puts the settings cards on one page and decides which of them is in edit view. The name of the
 * open card sits in one signal: each card's input is derived from it, and each card's output asks
 * `show` to change it. The notification card is left out for benefits users, and the MFA card
 * takes no part in this exchange.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { Page } from '@app/ui/page/page';
import { MfaSettingForm } from './mfa-setting-form';
import { NewNotifForm } from './new-notif-form';
import { NewPasswordForm } from './new-password-form';
import { NewUsernameForm } from './new-username-form';

/**
 * The cards that share `openCard`. The MFA card is not among them, so opening one of these does
 * not tell it anything.
 */
type Card = 'username' | 'password' | 'notifications';

/** How the member signs in and is reached. Of the first three cards one at most is open. */
@Component({
  selector: 'quorvane-settings',
  imports: [MfaSettingForm, NewNotifForm, NewPasswordForm, NewUsernameForm, Page],
  template: `
    <quorvane-page heading="employeeArea.account.settings.mainTitle">
      <quorvane-new-username-form
        [usernameEditView]="openCard() === 'username'"
        (changeUsernameEditView)="show('username', $event)"
      />
      <quorvane-new-password-form
        [passwordEditView]="openCard() === 'password'"
        (changePasswordEditView)="show('password', $event)"
      />
      @if (!isBenefits) {
        <quorvane-new-notif-form
          [notificationsEditView]="openCard() === 'notifications'"
          (changeNotificationsEditView)="show('notifications', $event)"
        />
      }
      <quorvane-mfa-setting-form />
    </quorvane-page>
  `,
  styles: `
    @use 'breakpoints';

    // Keeps the footer below the screen while the last lines and cards are on their way.
    quorvane-page:not(.phone-app) {
      @include breakpoints.mobile {
        min-height: 100dvh;
      }
    }

    quorvane-page > * {
      display: block;
      max-width: var(--column);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Settings {
  protected readonly isBenefits = inject(PlatformService).isBenefits();
  /**
   * Null when all three are closed. One name instead of three flags makes two open cards
   * impossible.
   */
  protected readonly openCard = signal<Card | null>(null);

  /** A slow save may end after another card was opened, which then stays. */
  protected show(card: Card, isOpen: boolean): void {
    // Opening replaces whatever card was open. If "password" was opened while "username" was
    // saving, `show('username', false)` finds "password" and leaves it.
    if (isOpen) this.openCard.set(card);
    else this.openCard.update((current) => (current === card ? null : current));
  }
}
