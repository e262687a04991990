import { type Signal, inject } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { catchError, of, switchMap } from 'rxjs';
import { GeoLocationService } from './geo-location-service';

/** Key to the second network's map: undefined until it is there, null for the other networks or after a failure. */
export function mapKey(partnerId: Signal<string>): Signal<string | null | undefined> {
  const locations = inject(GeoLocationService);
  return toSignal(
    toObservable(partnerId).pipe(
      switchMap((partner) =>
        partner === '2' ? locations.getKaliviaApiKey().pipe(catchError(() => of(null))) : of(null),
      ),
    ),
  );
}
