import { Injectable, inject } from '@angular/core';
import { BackOffice } from '@app/core/http/back-office';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { type ZephAnswer, isZephOk, zephErrorLabel } from '@app/core/http/zeph-context';
import { escapeHtml } from '@app/core/reference/texts';
import { UserService } from '@app/core/session/user-service';

/** A yes/no setting of a person: "O", "N", or blank while nobody chose. */
export interface PersonBooleanFlag {
  typeBooleen: string;
  valeurBooleen: string | null;
}

export interface PersonFlagsAnswer extends ZephAnswer {
  lignes?: PersonBooleanFlag[];
}

const meanings: Record<string, boolean | null> = { O: true, N: false, ' ': null, '': null };

/** The first usable row decides; `strict` takes a flag that nobody chose for a no. */
export function readPersonFlag(
  answer: PersonFlagsAnswer | null,
  type: string,
  strict = false,
): boolean | null {
  if (!answer) throw new Error(`Missing field lignes in ZEPH response : ${answer}.`);
  let problem = '';
  for (const { typeBooleen, valeurBooleen } of answer.lignes ?? []) {
    if (typeBooleen !== type) continue;
    const meaning = meanings[valeurBooleen ?? ''];
    if (meaning !== undefined) return strict ? !!meaning : meaning;
    problem = `Unexpected answer from ZEPH : "${valeurBooleen}", expected one of "O", "N", " "`;
  }
  if (!problem && strict) {
    problem = `No ${type} type  in ZEPH response : ${JSON.stringify(answer)}.`;
  }
  if (problem) throw new Error(problem);
  return null;
}

/** The yes/no settings of people that the management-system gateway keeps. */
@Injectable({ providedIn: 'root' })
export class PersonFlags {
  private readonly backOffice = inject(BackOffice);
  private readonly userService = inject(UserService);

  /** Of the signed-in member, as are those that `setBooleanFlag` changes. */
  async getBooleanFlag(type: string, strict = false): Promise<ServiceResult<boolean | null>> {
    const info = await this.userService.getUserInfo();
    return info.success ? this.read(info.data.idBeneficiaire, type, strict) : info;
  }

  async setBooleanFlag(type: string, value: boolean): Promise<ServiceResult> {
    const info = await this.userService.getUserInfo();
    return info.success ? this.write(info.data.idBeneficiaire, type, value) : info;
  }

  read(
    idPerson: string | undefined,
    type: string,
    strict = false,
  ): Promise<ServiceResult<boolean | null>> {
    return readAnswer(this.ask({ idPerson, typeAppel: 1 }), (answer) =>
      readPersonFlag(answer, type, strict),
    );
  }

  /** A refusal carries the gateway's own words. */
  async write(idPerson: string | undefined, type: string, value: boolean): Promise<ServiceResult> {
    const valeurBooleen = value ? 'O' : 'N';
    const reply = await this.ask({ idPerson, typeAppel: 2, typeBooleen: type, valeurBooleen });
    if (!reply.success || isZephOk(reply.data)) return reply;
    return { success: false, data: reply.data, message: escapeHtml(zephErrorLabel(reply.data)) };
  }

  private ask(request: object) {
    return this.backOffice.post<PersonFlagsAnswer | null>('/zeph/person-boolean-flags', request);
  }
}
