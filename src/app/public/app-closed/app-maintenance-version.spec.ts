import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { PlatformService } from '@app/core/platform/platform-service';
import { AppMaintenanceVersion } from './app-maintenance-version';

// The second column holds the expected calls, each one a list of arguments; an empty list means
// that the click opens nothing.
it.each([
  ['iOS', [['itms-apps://apps.apple.com/app/org.example.app/id42']]],
  ['Android', [['market://details?id=org.example.app']]],
  ['web', []],
])('the update button on %s', (system, opened) => {
  const openUrlInExternalBrowser = vi.fn();
  const platform = {
    isAppMobile: () => system !== 'web',
    isIOS: () => system === 'iOS',
    // The page itself does not ask these two: the closed frame around it does, while it is being
    // created.
    isSandrel: () => false,
    isDrhPlatform: () => false,
    openUrlInExternalBrowser,
  };
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: PlatformService, useValue: platform },
      {
        provide: ENVIRONMENT,
        useValue: { applicationId: 'org.example.app', ios: { appId: 42 } },
      },
    ],
  });
  const page = TestBed.createComponent(AppMaintenanceVersion);
  // The button exists only after the first rendering, so this has to come before the click.
  page.detectChanges();
  page.nativeElement.querySelector('button').click();
  expect(openUrlInExternalBrowser.mock.calls).toEqual(opened);
});
