import { Injectable, inject } from '@angular/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';

/** Companies whose employees cannot enrol online at the moment. */
@Injectable({ providedIn: 'root' })
export class ClosedHierarchiesService {
  private readonly environment = inject(ENVIRONMENT);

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
}
