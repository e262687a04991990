import { DOCUMENT, inject } from '@angular/core';
import type { CanDeactivateFn } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { SessionRecord } from '@app/core/session/session-record';
import type { RhSinistresDeclaration } from '@app/drh/claims/declaration/rh-sinistres-declaration';

/** Asks before a claim that was not sent is left behind. Without a session it cannot be sent any more. */
export const claimDeclarationLeaveGuard: CanDeactivateFn<RhSinistresDeclaration> = (page) =>
  page.canDeactivate() ||
  !inject(SessionRecord).readSession().access_token ||
  inject(DOCUMENT).defaultView!.confirm(
    inject(TranslateService).instant('drh.sinisterDeclaration.leaveDeclaration'),
  );
