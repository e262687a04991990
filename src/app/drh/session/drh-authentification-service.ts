/*
 * Tells the back office which company is selected, with everything in the path and an empty body.
 * Failures come back in the service result.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { toServiceResult } from '@app/core/http/service-result';

@Injectable({ providedIn: 'root' })
export class DrhAuthentificationService {
  private readonly http = inject(HttpClient);

  /** From here on the back office answers for this company where a call names none. */
  setHierachyToBackoffice(id: string, nom: string, motcleHierarchie: string) {
    // `encodeURIComponent` leaves apostrophes alone, so they are replaced by hand: "d'Or" becomes
    // "d%27Or".
    const name = encodeURIComponent(nom).replaceAll("'", '%27');
    return toServiceResult(
      firstValueFrom(
        this.http.post(
          `/backoffice/api/dashboard-rh/selected/${id}/${name}/${motcleHierarchie}`,
          {},
          apiOptions(),
        ),
      ),
    );
  }
}
