import { Injectable, inject } from '@angular/core';
import { BackOffice, JSON_UTF8 } from '@app/core/http/back-office';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { readRecords } from '@app/core/load/read-records';
import {
  type NotificationItem,
  type NotificationRecord,
  readNotification,
} from './notification-item';

const path = '/backoffice/api/notifications';

/** What the back office tells the member about requests and documents. */
@Injectable({ providedIn: 'root' })
export class NotificationService {
  private readonly backOffice = inject(BackOffice);

  /** Six at a time; pages are counted from 0. */
  getAll(page: number): Promise<ServiceResult<NotificationItem[]>> {
    return readAnswer(
      this.backOffice.get<NotificationRecord[]>(path, { query: { page, size: 6 } }),
      (records) => readRecords(records, readNotification),
    );
  }

  getUnreadNotification(): Promise<ServiceResult<number>> {
    return readAnswer(
      this.backOffice.get<{ nbUnread: number }>(`${path}/nbUnread`),
      ({ nbUnread }) => nbUnread,
    );
  }

  getLast() {
    return this.backOffice.get(`${path}/alert`);
  }

  /** Only asks: what there is to tell is in the answer of `getLast`. */
  async getAlert() {
    const alert = await this.getLast();
    return alert.success ? { success: true, alertMsg: false } : alert;
  }

  setRead(id: NotificationItem['id']) {
    return this.backOffice.put(`${path}/read/${id}`, {}, { contentType: JSON_UTF8 });
  }
}
