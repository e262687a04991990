import { NavigationStart, type Router } from '@angular/router';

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
  router.events.subscribe((event) => {
    if (!(event instanceof NavigationStart)) return;
    const isSessionOver = event.url === '/login/session-expire';
    if (isSessionOver || event.navigationTrigger !== 'imperative') closePopups(document);
  });
}
