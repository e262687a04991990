/*
 * Chooses between two images by what `PlatformService` says of the build.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';

/** The logo of the running build's brand. */
@Component({
  selector: 'quorvane-brand-logo',
  template: '<img [src]="logo.src" [alt]="logo.alt" [width]="logo.width" height="40" />',
  styleUrl: './brand-logo.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BrandLogo {
  /**
   * Chosen once, when the component is created. Each width goes with the height of 40 in the
   * template, so the browser can keep the room before the image has loaded.
   */
  protected readonly logo = inject(PlatformService).isSandrel()
    ? {
        src: '/assets/images/header/sandrel-logo.png',
        alt: "SANDREL - Solutions d'assurances",
        width: 160,
      }
    : {
        src: '/assets/images/header/logo.png',
        alt: 'QUORVANE - Courtier en Assurances',
        width: 192,
      };
}
