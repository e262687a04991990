/*
 * Shows the member's notifications, fetched page by page through the service. The loaded answer
 * holds both the entries and the position of the open one, so the two share one life. Before there
 * is an answer the list is empty, the open position is undefined and a press changes nothing.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { RichText } from '@app/ui/rich-text/rich-text';
import { longList } from '../long-list/long-list';
import { MoreButton } from '../long-list/more-button';
import { NotificationService } from './notification-service';

/** What the member was told, one message open at a time. */
@Component({
  selector: 'quorvane-notification',
  imports: [ListState, MoreButton, Page, RichText, TranslatePipe],
  templateUrl: './notification.html',
  styleUrl: './notification.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Notification {
  private readonly service = inject(NotificationService);

  protected readonly notifications = longList(
    () => 'notifications',
    (_, page) => this.service.getAll(page),
  );
  protected readonly list = computed(() => this.notifications.answer()?.items() ?? []);
  /** Position of the open one, -1 for none. */
  protected readonly activeNotif = computed(() => this.notifications.answer()?.active());

  constructor() {
    // Nothing shows the count yet.
    void this.service.getUnreadNotification();
  }

  /**
   * A press on the open message closes it, a press on another moves there: with 2 open, 2 gives -1
   * and 0 gives 0.
   */
  protected showNotification(position: number): void {
    this.notifications.answer()?.active.update((active) => (active === position ? -1 : position));
  }
}
