/*
 * Keeps asking whether the phone app is open again. On creation it reads one property and goes to
 * the login page unless the value counts as false. Meanwhile a timer reloads the whole document,
 * which creates the component anew and so repeats the question. Both the timer and the pending
 * answer are tied to the life of the component.
 */
import { ChangeDetectionStrategy, Component, DOCUMENT, DestroyRef, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { PlatformService } from '@app/core/platform/platform-service';
import { PropertyService } from '@app/core/reference/property-service';
import { isFalse } from '@app/core/reference/values';
import { ClosedFrame } from '../closed-frame/closed-frame';

/**
 * In milliseconds: 60,000 make one minute.
 */
const pauseBetweenReloads = 60_000;

/** The phone app is closed: offers the site instead, and leads back as soon as the app is open. */
@Component({
  selector: 'quorvane-app-maintenance-mobile',
  imports: [ClosedFrame, TranslatePipe],
  templateUrl: './app-maintenance-mobile.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppMaintenanceMobile {
  private readonly platform = inject(PlatformService);
  private readonly webAppUrl = inject(ENVIRONMENT).webAppUrl;

  constructor() {
    const { location } = inject(DOCUMENT);
    const destroyRef = inject(DestroyRef);
    // A property is kept until the application starts anew.
    const timer = setInterval(() => location.reload(), pauseBetweenReloads);
    // Without this, the interval would outlive the page and reload whatever screen people have
    // moved on to.
    destroyRef.onDestroy(() => clearInterval(timer));

    const router = inject(Router);
    void inject(PropertyService)
      .get('ora', false)
      .then((isOpen) => {
        // The answer may arrive after people have left; the check on destroyed keeps it from
        // pulling them to the login page.
        if (!isFalse(isOpen) && !destroyRef.destroyed) void router.navigateByUrl('/login');
      });
  }

  protected openWebSite(): void {
    this.platform.openUrlInExternalBrowser(`${this.webAppUrl}/?fromAppMobile=true`);
  }
}
