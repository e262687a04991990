/*
 * Checks which leaflet the portability page opens and by which way, for both brands. Each case
 * clicks the same link twice: first as a browser, where the full web address has to be opened,
 * then as the mobile app, where the file is fetched and handed to the PDF service.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { PDFService } from '@app/core/pdf/pdf-service';
import { PlatformService } from '@app/core/platform/platform-service';
import { environment } from '../../../../environments/environment';
import { serviceProviders } from '../../../../testing/service-providers';
import { Portability } from './portability';

// Pairs the brand flag with the word expected in the file name.
it.each([
  [false, 'quorvane'],
  [true, 'sandrel'],
])('opens the leaflet of the brand, second brand %s', async (isSandrel, brand) => {
  const address = `/assets/pdf/bulletininfo_salarie_portabilite_${brand}_062021.pdf`;
  const openUrlInExternalBrowser = vi.fn();
  const openPDFForAppMobile = vi.fn();
  // A variable read through the closure below, so the platform can change between two clicks on
  // one component.
  let isAppMobile = false;
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      provideRouter([]),
      { provide: ENVIRONMENT, useValue: { ...environment, webAppUrl: 'https://space.example' } },
      {
        provide: PlatformService,
        useValue: {
          isSandrel: () => isSandrel,
          isAppMobile: () => isAppMobile,
          openUrlInExternalBrowser,
        },
      },
      { provide: PDFService, useValue: { openPDFForAppMobile } },
    ],
  });
  const page = TestBed.createComponent(Portability);
  await page.whenStable();
  const guide: HTMLElement = page.nativeElement.querySelector('a[target]');

  guide.click();
  expect(openUrlInExternalBrowser).toHaveBeenCalledWith(`https://space.example${address}`, true);

  // Works only because the component asks for the platform on each click and not once at creation.
  isAppMobile = true;
  guide.click();
  const leaflet = new Blob(['%PDF']);
  // Expects the bare path without `webAppUrl`: in the app the leaflet is requested relative to the
  // application itself.
  TestBed.inject(HttpTestingController).expectOne(address).flush(leaflet);
  // Lets the awaited download finish before the PDF call is checked.
  await page.whenStable();
  expect(openPDFForAppMobile).toHaveBeenCalledWith(leaflet, 'bulletin-portabilite.pdf');
});
