import { Injectable, inject } from '@angular/core';
import { BackOffice, type CallOptions, type Reply } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import { LocalStorageService } from '@app/core/storage/local-storage-service';

/** Storage key of what was opened for signing. */
export const openSignature = 'yousign';

/** The address of something in an enrolment; `login` is the enrolling employee's, whoever is signed in. */
export const enrolmentAddress = (login: string, path: string) =>
  `/backoffice/api/membership/${pathSegment(login)}/${path}`;

/** Everything that changes an enrolment goes out here. What was opened for signing before ends with it. */
@Injectable({ providedIn: 'root' })
export class EnrolmentCalls {
  private readonly backOffice = inject(BackOffice);
  private readonly storage = inject(LocalStorageService);

  post(login: string, path: string, body: object, contentType?: string): Promise<Reply<unknown>> {
    this.storage.removeData(openSignature);
    return this.backOffice.post(enrolmentAddress(login, path), body, { contentType });
  }

  put(login: string, path: string, options?: CallOptions): Promise<Reply<unknown>> {
    this.storage.removeData(openSignature);
    return this.backOffice.put(enrolmentAddress(login, path), {}, options);
  }
}
