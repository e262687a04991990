import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { apiOptions } from '../http/api-options';
import { pathSegment } from '../http/path-segment';
import { UserService } from '../session/user-service';

@Injectable({ providedIn: 'root' })
export class DocumentService {
  private readonly http = inject(HttpClient);
  private readonly user = inject(UserService);

  /** Whether a welcome booklet exists for a login, the member's own in its nine-digit form. */
  async verifierExistenceLivretAccueil(login: string): Promise<boolean> {
    // Booklets belong to hierarchies: a member without one has none.
    const isOwn = login === this.user.getLoginN9();
    if (isOwn && !(await this.user.getUserInfo()).idHierarchie) return false;
    return firstValueFrom(
      this.http.get<boolean>(
        `/backoffice/api/documents/hr/${pathSegment(login)}/welcome/exist`,
        apiOptions({ quiet: true }),
      ),
    );
  }
}
