import { DOCUMENT, Injectable, inject } from '@angular/core';
import { answerWithin } from '@app/core/http/answer-within';
import { BackOffice } from '@app/core/http/back-office';
import type { ServiceResult } from '@app/core/http/service-result';
import { SessionRecord } from '@app/core/session/session-record';

/** The other tabs wait meanwhile, in milliseconds. */
const longestTelling = 15_000;

@Injectable({ providedIn: 'root' })
export class DrhAuthentificationService {
  private readonly backOffice = inject(BackOffice);
  private readonly session = inject(SessionRecord);
  private readonly locks = inject(DOCUMENT).defaultView!.navigator.locks;

  /** From here on the back office answers for this company where a call names none. */
  setHierachyToBackoffice(
    id: string,
    nom: string,
    motcleHierarchie: string,
  ): Promise<ServiceResult> {
    const name = encodeURIComponent(nom).replaceAll("'", '%27');
    const path = `/backoffice/api/dashboard-rh/selected/${id}/${name}/${motcleHierarchie}`;
    return new Promise((resolve, reject) => {
      // One tab at a time: each would undo what another has just told.
      const tell = async () => {
        this.session.patchSession({ toldCompany: undefined });
        const answer = this.backOffice.post(path, {}, { choosesCompany: true });
        const told = await answerWithin(longestTelling, answer);
        const note = (toldCompany?: string) => this.session.patchSession({ toldCompany });
        if (told.success) note(id);
        // Taken up late, it undoes what another tab has told since.
        else void answer.then(() => note());
        resolve(told);
        // What has waited for it goes out before the next tab's turn.
        await new Promise((sent) => setTimeout(sent));
      };
      this.locks.request('company', tell).catch(reject);
    });
  }
}
