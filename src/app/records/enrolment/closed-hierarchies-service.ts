import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { enterArea } from '@app/core/session/enter-area';
import type { MembershipUser } from './membership-user';

/** Companies whose employees cannot enrol online at the moment. */
@Injectable({ providedIn: 'root' })
export class ClosedHierarchiesService {
  private readonly environment = inject(ENVIRONMENT);
  private readonly router = inject(Router);

  /** Messages in HTML by the company's number. */
  getClosedHierarchies(): Record<string, string> {
    return this.environment.closedHierarchies ?? {};
  }

  /** Nothing while the company is open. Leading zeros don't count. */
  getClosedMessage(hierarchyId: string): string | null {
    const id = parseInt(hierarchyId, 10);
    const entry = Object.entries(this.getClosedHierarchies()).findLast(
      ([key]) => parseInt(key, 10) === id,
    );
    return entry?.[1] ?? null;
  }

  /** Whether the company is closed. HR managers stay where they are. */
  redirectIfHierarchyClosed({ contract }: MembershipUser, isHr: boolean): boolean {
    const isClosed = this.getClosedMessage(contract.idHierarchy) !== null;
    if (isClosed && !isHr) void enterArea(this.router, '/espace-adhesion/closed-hierarchy');
    return isClosed && !isHr;
  }
}
