import { ChangeDetectionStrategy, Component, DOCUMENT, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { mergeMap, timer } from 'rxjs';
import { PlatformService } from '@app/core/platform/platform-service';
import { closePopups } from '@app/core/popup/close-with-page';
import { ClosedFrame } from '../closed-frame/closed-frame';

const pauseBetweenChecks = 60_000;

/** `/maintenance`: says why nobody can sign in, and leads back as soon as they can. */
@Component({
  selector: 'quorvane-maintenance',
  imports: [ClosedFrame, TranslatePipe],
  template: `
    <quorvane-closed-frame [heading]="'site.maintenance.title' | translate">
      <p>{{ 'site.maintenance.content' | translate }}</p>
      <p class="message" role="status">{{ message() }}</p>
    </quorvane-closed-frame>
  `,
  styleUrl: './maintenance.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Maintenance {
  private readonly platform = inject(PlatformService);
  private readonly router = inject(Router);
  /** What the back office says about this maintenance. */
  protected readonly message = signal('');
  /** Of several failures in a row, only the first one is told. */
  private hasFailed = false;

  constructor() {
    const document = inject(DOCUMENT);
    timer(0, pauseBetweenChecks)
      .pipe(
        mergeMap(() => this.platform.getMaintenance(this.hasFailed).catch(() => null)),
        takeUntilDestroyed(),
      )
      .subscribe((reply) => {
        const status = reply?.success ? reply.data : null;
        this.hasFailed = !status;
        this.message.set(status?.isMaintenance ? status.message : '');
        if (reply?.status !== 200 || status?.isMaintenance !== false) return;
        // The one that told of the failure would lie over the login page.
        closePopups(document);
        void this.router.navigateByUrl('/login');
      });
  }
}
