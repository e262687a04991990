import { DOCUMENT, inject } from '@angular/core';
import type { CanDeactivateFn, RouterStateSnapshot } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { SessionRecord } from '@app/core/session/session-record';
import { stayInHistory } from './stay-in-history';

interface FormPage {
  /** Whether nothing would be lost on the way there. */
  canDeactivate(next: RouterStateSnapshot): boolean;
}

/**
 * Asks, in these words, before a page is left with something that was not sent; `askBeforeUnload` does so before
 * it is closed. Without a session it cannot be sent any more. While it is being sent, its page stays without a
 * question: nothing on the way is lost.
 */
export const askBeforeLeaving =
  (question: string): CanDeactivateFn<FormPage> =>
  (page, _route, _state, next) => {
    const isSignedIn = inject(SessionRecord).isOwn();
    if (page.canDeactivate(next) || !isSignedIn) return true;
    const document = inject(DOCUMENT);
    const isSending = !!document.querySelector('form[aria-busy]');
    const mayLeave =
      !isSending && document.defaultView!.confirm(inject(TranslateService).instant(question));
    if (!mayLeave) stayInHistory();
    return mayLeave;
  };
