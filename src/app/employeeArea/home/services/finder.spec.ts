/*
 * Checks that choosing a speciality for partner "3" outside the mobile app opens the search with
 * the device's position, and only if the component still exists when that position arrives. The
 * test holds the browser's answer back, destroys the component in one of the two cases, then gives
 * the answer and compares the addresses opened.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { PlatformService } from '@app/core/platform/platform-service';
import { serviceProviders } from '../../../../testing/service-providers';
import { GeoLocationService } from '../network/geo-location-service';
import { SpecialitySelect } from '../network/speciality-select';
import { Finder } from './finder';

afterEach(() => void vi.unstubAllGlobals());

it.each([
  ['opens the search near the member', false, [['/search&lat=45.76&lon=4.83', true]]],
  ['opens nothing for those who have left the page', true, []],
])('with a late position %s', async (_, hasLeft, opened) => {
  let tell: PositionCallback;
  // Keeps the success callback instead of calling it, so that the position arrives when the test
  // calls `tell`.
  const getCurrentPosition = (success: PositionCallback) => (tell = success);
  vi.stubGlobal('navigator', { geolocation: { getCurrentPosition } });
  const openUrlInExternalBrowser = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      { provide: GeoLocationService, useValue: { getSpecialityList: () => new Promise(() => {}) } },
      {
        provide: PlatformService,
        useValue: { isAppMobile: () => false, openUrlInExternalBrowser },
      },
    ],
  });
  const fixture = TestBed.createComponent(Finder);
  fixture.componentRef.setInput('partnerId', '3');
  fixture.detectChanges();
  const select = fixture.debugElement.query(By.directive(SpecialitySelect));
  (select.componentInstance as SpecialitySelect).chosen.emit({
    category: '',
    name: '',
    slug: '',
    url: '/search',
    position: 1,
  });
  if (hasLeft) fixture.destroy();
  tell!({ coords: { latitude: 45.76, longitude: 4.83 } } as GeolocationPosition);
  // The opening follows an awaited promise. Without this turn of the event loop the list of calls
  // would still be empty, and the second case would pass without proving anything.
  await new Promise((resolve) => setTimeout(resolve));
  expect(openUrlInExternalBrowser.mock.calls).toEqual(opened);
});
