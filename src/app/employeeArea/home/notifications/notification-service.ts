import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom, map } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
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
  private readonly http = inject(HttpClient);

  /** Six at a time; pages are counted from 0. */
  getAll(page: number): Promise<ServiceResult<NotificationItem[]>> {
    return toServiceResult(
      firstValueFrom(
        this.http
          .get<NotificationRecord[]>(`${path}?page=${page}&size=6`, apiOptions())
          .pipe(map((records) => readRecords(records, readNotification))),
      ),
    );
  }

  async getUnreadNotification(): Promise<ServiceResult<number>> {
    const result = await toServiceResult(
      firstValueFrom(
        this.http.get<{ nbUnread: number }>(`${path}/nbUnread`, apiOptions({ quiet: true })),
      ),
    );
    return result.success ? { success: true, data: result.data.nbUnread } : result;
  }
}
