import { DOCUMENT, inject } from '@angular/core';
import { AuthentificationService } from '../core/session/authentification-service';

/** All tabs share one session. When another one ends it, or somebody else signs in there, this page leaves. */
export function followOtherTabs(): void {
  const authentification = inject(AuthentificationService);
  const window = inject(DOCUMENT).defaultView!;
  const leaveIfOver = () => void authentification.stepAside();
  window.addEventListener('storage', leaveIfOver);
  // A page that Back has brought to life again has heard nothing of what happened meanwhile.
  window.addEventListener('pageshow', leaveIfOver);
}
