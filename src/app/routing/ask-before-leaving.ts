import { DOCUMENT, inject } from '@angular/core';
import { type CanDeactivateFn, Router, type RouterStateSnapshot } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { expiredPage } from '@app/core/session/authentification-service';
import { SessionRecord } from '@app/core/session/session-record';
import { PageReuse } from './page-reuse';
import { stayInHistory } from './stay-in-history';

interface FormPage {
  /** Whether nothing would be lost on the way there. A page without this has nothing to lose. */
  canDeactivate?(next: RouterStateSnapshot): boolean;
}

/** For the redirect of a resolver: it runs once the page may be left, and nobody is asked again on the way. */
export const mayLeaveAlready = { info: 'mayLeaveAlready' };

/**
 * Asks, in these words, before a page is left with something that was not sent; `askBeforeUnload` does so before
 * it is closed. Where the session has run out, the page waits for its person. While it is being sent, its page
 * stays without a question: nothing on the way is lost.
 */
export const askBeforeLeaving =
  // There is no page where something else stands in place of the outlet.
  (question: string): CanDeactivateFn<FormPage | null> =>
    (page, route, _state, next) => {
      const isAsked = inject(Router).currentNavigation()?.extras.info === mayLeaveAlready.info;
      if ((page?.canDeactivate?.(next) ?? true) || isAsked) return true;
      if (!inject(SessionRecord).isOwn()) {
        if (next.url === expiredPage) inject(PageReuse).putAside(route);
        return true;
      }
      const document = inject(DOCUMENT);
      const isSending = !!document.querySelector('form[aria-busy]');
      const mayLeave =
        !isSending && document.defaultView!.confirm(inject(TranslateService).instant(question));
      if (!mayLeave) stayInHistory();
      return mayLeave;
    };

/** The same for a step of the enrolment or the exemption. */
export const askBeforeLeavingStep = askBeforeLeaving('membership.leaveStep');
