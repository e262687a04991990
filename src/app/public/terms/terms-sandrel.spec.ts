/*
 * Checks where the notice's link to the data-protection policy leads, in a browser and in the
 * phone app. A real router opens the notice at a nested path, since the phone's relative link
 * needs a route to start from.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { PlatformService } from '@app/core/platform/platform-service';
import { settings } from '../../../environments/settings';
import { TermsSandrel } from './terms-sandrel';

// A null target means that the attribute is absent, so the link stays in the same window.
it.each([
  { isAppMobile: false, address: '/data-protection', target: '_blank' },
  { isAppMobile: true, address: '/mon-espace/data-protection', target: null },
])('leads to the policy: %j', async ({ isAppMobile, address, target }) => {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([
        { path: 'mon-espace', children: [{ path: 'terms', component: TermsSandrel }] },
      ]),
      provideTranslateService(),
      { provide: PlatformService, useValue: { isAppMobile: () => isAppMobile } },
      { provide: SETTINGS, useValue: settings },
    ],
  });
  // From here '../data-protection' resolves to '/mon-espace/data-protection'.
  const page = await RouterTestingHarness.create('/mon-espace/terms');
  const link = page.routeNativeElement?.querySelector(`a[href="${address}"]`);
  // Without a matching link the value is undefined, which equals neither '_blank' nor null, so
  // both cases fail.
  expect(link?.getAttribute('target')).toBe(target);
});
