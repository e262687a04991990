import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { type ZephAnswer, isZephOk } from '@app/core/http/zeph-context';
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

/** The settings of the signed-in member that the management-system gateway keeps. */
@Injectable({ providedIn: 'root' })
export class PersonFlags {
  private readonly http = inject(HttpClient);
  private readonly userService = inject(UserService);

  async getBooleanFlag(type: string, strict = false): Promise<boolean | null> {
    return readPersonFlag(await this.ask({ typeAppel: 1 }), type, strict);
  }

  /** Rejects with the answer when the gateway refuses: it carries the text to show. */
  async setBooleanFlag(type: string, value: boolean): Promise<PersonFlagsAnswer> {
    const answer = await this.ask({
      typeAppel: 2,
      typeBooleen: type,
      valeurBooleen: value ? 'O' : 'N',
    });
    if (!isZephOk(answer)) throw answer;
    return answer;
  }

  private async ask(request: object): Promise<PersonFlagsAnswer> {
    const { idBeneficiaire } = await this.userService.getUserInfo();
    return firstValueFrom(
      this.http.post<PersonFlagsAnswer>(
        '/zeph/person-boolean-flags',
        { idPerson: idBeneficiaire, ...request },
        apiOptions(),
      ),
    );
  }
}
