import { convertDate, convertTimestampToDate } from '@app/core/reference/dates';

/** A message that the back office keeps for the member. */
export interface NotificationRecord {
  id: number;
  /** This and `message` are HTML. */
  title: string;
  message: string;
  createdAt?: { epochSecond?: number } | null;
  type: string;
  read: boolean;
}

export interface NotificationItem extends Pick<
  NotificationRecord,
  'id' | 'type' | 'read' | 'message'
> {
  titleHtml: string;
  /** "DD/MM/YYYY", empty when unknown */
  createdAt: string;
}

export const readNotification = ({
  id,
  title,
  message,
  createdAt,
  type,
  read,
}: NotificationRecord): NotificationItem => ({
  id,
  titleHtml: title,
  createdAt: convertDate(convertTimestampToDate(createdAt?.epochSecond), 'DD-MM-YYYY', '/'),
  type,
  read,
  message,
});
