import { DOCUMENT, inject } from '@angular/core';
import type { CanDeactivateFn } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { SessionRecord } from '@app/core/session/session-record';
import type { RhSinistresDeclaration } from '@app/drh/claims/declaration/rh-sinistres-declaration';
import { stayInHistory } from './stay-in-history';

/** Asks before a claim that was not sent is left behind. Without a session it cannot be sent any more. */
export const claimDeclarationLeaveGuard: CanDeactivateFn<RhSinistresDeclaration> = (page) => {
  if (page.canDeactivate() || !inject(SessionRecord).readSession().access_token) return true;
  const question = inject(TranslateService).instant('drh.sinisterDeclaration.leaveDeclaration');
  const mayLeave = inject(DOCUMENT).defaultView!.confirm(question);
  if (!mayLeave) stayInHistory();
  return mayLeave;
};
