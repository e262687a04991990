import { type Signal, computed, inject } from '@angular/core';
import { screenLoad } from '@app/core/load/screen-load';
import { GeoLocationService } from './geo-location-service';

/** Key to the second network's map: undefined until it is there, null for the other networks or after a failure. */
export function mapKey(partnerId: Signal<string>): Signal<string | null | undefined> {
  const locations = inject(GeoLocationService);
  const hasMap = () => partnerId() === '2';
  const load = screenLoad(
    () => (hasMap() ? 'key' : undefined),
    () => locations.getKaliviaApiKey(),
    { spinner: false, quiet: true },
  );
  return computed(() => (!hasMap() || load.state() === 'failed' ? null : load.answer()));
}
