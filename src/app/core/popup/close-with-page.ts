import { NavigationEnd, NavigationStart, type Router } from '@angular/router';

export function closePopups(document: Document): void {
  document
    .querySelectorAll<HTMLIonAlertElement | HTMLIonModalElement>('ion-alert, ion-modal')
    .forEach((popup) => void popup.dismiss());
}

/**
 * Closes what lies over a page when somebody leaves it by Back or by the address bar, or its session is
 * over. Where else the application itself leads on under a popup, the popup tells why and stays.
 */
export function closeWithPage(router: Router, document: Document): void {
  let isLeaving = false;
  router.events.subscribe((event) => {
    if (event instanceof NavigationStart) {
      const isByHand = event.navigationTrigger !== 'imperative';
      isLeaving = isByHand || event.url.startsWith('/login');
      if (isByHand || event.url === '/login/session-expire') closePopups(document);
    }
    // The next page does not wait for the work of the one before. While a form is being sent, its page stays.
    const isOver = event instanceof NavigationEnd && isLeaving;
    if (isOver && !document.querySelector('form[aria-busy]')) {
      document.querySelectorAll('ion-loading').forEach((spinner) => void spinner.dismiss());
    }
  });
}
