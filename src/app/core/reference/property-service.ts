import { Injectable, inject } from '@angular/core';
import { BackOffice } from '../http/back-office';
import { pathSegment } from '../http/path-segment';
import { isValue } from './values';

/** Settings that the back office publishes, each asked once and kept until the page reloads. */
@Injectable({ providedIn: 'root' })
export class PropertyService {
  private readonly backOffice = inject(BackOffice);
  readonly properties = new Map<string, unknown>();

  /** The published value, or the default of the first caller when there is none. */
  async get(key: string, defaultValue: unknown = null): Promise<unknown> {
    if (this.properties.has(key)) return this.properties.get(key);
    this.properties.set(key, defaultValue);
    // Asked before sign-in as well, so without the session.
    const reply = await this.backOffice.get<{ value?: unknown } | null>(
      `/backoffice/api/property/${pathSegment(key)}`,
      { open: true },
    );
    // No screen depends on a setting so much that it should report a failure.
    const value = reply.success ? reply.data?.value : undefined;
    if (isValue(value) && value !== '') this.properties.set(key, value);
    return this.properties.get(key);
  }
}
