import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { LoginLogo } from '@app/frame/logos/login-logo';

/**
 * What people meet in place of the login page: the brand, a picture, a title, and the reason as content.
 * What carries the attribute `top` stands above the brand.
 */
@Component({
  selector: 'quorvane-closed-frame',
  imports: [LoginLogo],
  template: `
    <main class="card">
      <ng-content select="[top]" />
      <quorvane-login-logo />
      @if (picture()) {
        <img [src]="picture()" alt="" width="181" height="160" />
      }
      @if (heading()) {
        <h1>{{ heading() }}</h1>
      }
      <ng-content />
    </main>
  `,
  styleUrl: './closed-frame.scss',
  host: { '[class.drh-area]': 'isDrhPlatform' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ClosedFrame {
  readonly heading = input.required<string>();
  private readonly platform = inject(PlatformService);
  /** An empty address draws none. */
  readonly picture = input(
    `/assets/images/maintenance${this.platform.isSandrel() ? '_sandrel' : ''}.png`,
  );
  protected readonly isDrhPlatform = this.platform.isDrhPlatform();
}
