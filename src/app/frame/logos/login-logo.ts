import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { SvgIcon } from '@app/ui/svg-icon/svg-icon';

/** The brand as the login page shows it. */
@Component({
  selector: 'quorvane-login-logo',
  imports: [SvgIcon],
  template: `
    @if (isSandrel) {
      <picture>
        <source srcset="/assets/images/header/sandrel-logo.png" media="(min-width: 768px)" />
        <img src="/assets/images/header/logo_login_sandrel.png" alt="Sandrel" height="36" />
      </picture>
    } @else {
      <quorvane-svg-icon path="/assets/logo/quorvane.svg" role="img" aria-label="Quorvane" />
    }
  `,
  styles: `
    :host {
      display: block;
      height: 36px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LoginLogo {
  protected readonly isSandrel = inject(PlatformService).isSandrel();
}
