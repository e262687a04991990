import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { apiResponseOptions } from '../http/api-options';
import { pathSegment } from '../http/path-segment';
import { isValue } from './values';

/** Settings that the back office publishes, each asked once and kept until the page reloads. */
@Injectable({ providedIn: 'root' })
export class PropertyService {
  private readonly http = inject(HttpClient);
  readonly properties = new Map<string, unknown>();

  /** The published value, or the default of the first caller when there is none. */
  async get(key: string, defaultValue: unknown = null): Promise<unknown> {
    if (this.properties.has(key)) return this.properties.get(key);
    this.properties.set(key, defaultValue);
    try {
      // Asked before sign-in as well, so without the session.
      const response = await firstValueFrom(
        this.http.get<{ value?: unknown } | null>(
          `/backoffice/api/property/${pathSegment(key)}`,
          apiResponseOptions({ open: true, quiet: true }),
        ),
      );
      const value = response.body?.value;
      if (isValue(value) && value !== '') this.properties.set(key, value);
    } catch {
      // No screen depends on a setting so much that it should report this.
    }
    return this.properties.get(key);
  }
}
