import { Injectable, inject } from '@angular/core';
import { BackOffice, type CallOptions, JSON_UTF8, type Reply } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import type { ServiceResult } from '@app/core/http/service-result';
import { UserService } from '@app/core/session/user-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import type { MembershipRecord } from './membership-record';

/** Storage key of what was opened for signing. */
export const openSignature = 'yousign';
/** Storage key of the code of the motive that an exemption was declared for. */
export const declaredMotive = 'declaredMotive';

/** The address of something in an enrolment; `login` is the enrolling employee's, whoever is signed in. */
export const enrolmentAddress = (login: string, path: string) =>
  `/backoffice/api/membership/${pathSegment(login)}/${path}`;

/** A server with one type for everybody writes `null` for what somebody does not have: the same as nothing. */
const withoutNulls = (record: MembershipRecord): MembershipRecord =>
  JSON.parse(JSON.stringify(record, (_field, value: unknown) => value ?? undefined));

interface ChangeOptions {
  contentType?: string;
  opened?: MembershipRecord;
  familyOf?: (record: MembershipRecord) => unknown;
}

/** Everything that changes an enrolment goes out here, and ends what was declared and opened for signing before. */
@Injectable({ providedIn: 'root' })
export class EnrolmentCalls {
  private readonly backOffice = inject(BackOffice);
  private readonly storage = inject(LocalStorageService);
  private readonly userService = inject(UserService);

  /** The enrolment as the back office has it now. */
  async read(login: string): Promise<ServiceResult<MembershipRecord>> {
    const area = this.userService.isDrhUser() ? 'drh/membership' : 'membership';
    const reply = await this.backOffice.get<MembershipRecord | null>(
      `/backoffice/api/${area}/${pathSegment(login)}`,
    );
    if (!reply.success) return { success: false, data: reply.data };
    const { data } = reply;
    return data?.beneficiaires?.every(Boolean)
      ? { success: true, data: withoutNulls(data) }
      : { success: false, data: new Error('The answer holds no enrolment') };
  }

  /**
   * Sends what `write` makes of the enrolment as it is now: another tab, or HR, may have changed it since
   * the step was opened. People go by numbers, which are those of others after a change of the family: such a step
   * hands over the record that it was opened with, and `familyOf` if only a part of the family matters to it. The
   * `status` is that of the change.
   */
  async change(
    login: string,
    path: string,
    write: (record: MembershipRecord) => object,
    { contentType = JSON_UTF8, opened, familyOf = everybodyOf }: ChangeOptions = {},
  ): Promise<ServiceResult & { status?: number }> {
    const saved = await this.read(login);
    if (!saved.success) return saved;
    if (opened && familyOf(opened) !== familyOf(saved.data)) {
      return { success: false, message: 'membership.family.changed' };
    }
    return this.post(login, path, write(saved.data), contentType);
  }

  post(login: string, path: string, body: object, contentType?: string): Promise<Reply<unknown>> {
    return this.endSignature(() =>
      this.backOffice.post(enrolmentAddress(login, path), body, { contentType }),
    );
  }

  put(login: string, path: string, options?: CallOptions): Promise<Reply<unknown>> {
    return this.endSignature(() => this.backOffice.put(enrolmentAddress(login, path), {}, options));
  }

  /** Says what the enrolment says already: whoever is signing it may go on. */
  repeat(login: string, path: string): Promise<Reply<unknown>> {
    return this.backOffice.put(enrolmentAddress(login, path), {});
  }

  /** Once more after the change: another tab may have opened the former document while it was under way. */
  private async endSignature(change: () => Promise<Reply<unknown>>): Promise<Reply<unknown>> {
    const end = () =>
      [openSignature, declaredMotive].forEach((key) => this.storage.removeData(key));
    end();
    const reply = await change();
    end();
    return reply;
  }
}

/** Without the insured, whose birth date may be corrected. */
const everybodyOf = ({ beneficiaires }: MembershipRecord) =>
  beneficiaires
    .filter(({ type }) => type !== 'A')
    .map(({ type, dateNaissance }) => `${type} ${dateNaissance}`)
    .sort()
    .join();
