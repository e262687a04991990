import { DOCUMENT, inject } from '@angular/core';
import { AuthentificationService } from '@app/core/session/authentification-service';

/** All tabs share one session, whichever of them ends or opens it. */
export function followOtherTabs(): void {
  const authentification = inject(AuthentificationService);
  const window = inject(DOCUMENT).defaultView!;
  const follow = () => void authentification.followPerson();
  window.addEventListener('storage', follow);
  // A page that Back has brought to life again has heard nothing of what happened meanwhile.
  window.addEventListener('pageshow', follow);
}
