import { HttpClient } from '@angular/common/http';
import { Injectable, inject, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { apiOptions } from '@app/core/http/api-options';
import { toServiceResult } from '@app/core/http/service-result';

@Injectable({ providedIn: 'root' })
export class DrhAuthentificationService {
  private readonly http = inject(HttpClient);

  /** Counts the companies that the back office was told of: answers to calls that name none change with it. */
  readonly companiesTold = signal(0);

  /** From here on the back office answers for this company where a call names none. */
  async setHierachyToBackoffice(id: string, nom: string, motcleHierarchie: string) {
    const name = encodeURIComponent(nom).replaceAll("'", '%27');
    const result = await toServiceResult(
      firstValueFrom(
        this.http.post(
          `/backoffice/api/dashboard-rh/selected/${id}/${name}/${motcleHierarchie}`,
          {},
          apiOptions(),
        ),
      ),
    );
    this.companiesTold.update((count) => count + 1);
    return result;
  }
}
