import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  inject,
  viewChild,
} from '@angular/core';
import { Router, RouterOutlet } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';

/**
 * The frame of a space, drawn once around all its pages. The area writes its header and what follows
 * the page inside:
 *
 *     <quorvane-frame>
 *       <quorvane-header-online header />
 *       <quorvane-footer />
 *     </quorvane-frame>
 */
@Component({
  selector: 'quorvane-frame',
  imports: [RouterOutlet, TranslatePipe],
  template: `
    <button type="button" class="btn btn-primary skip" (click)="main.focus()">
      {{ 'Aller au contenu' | translate }}
    </button>
    <ng-content select="[header]" />
    <main #main tabindex="-1" aria-labelledby="page-title" [class.above-tabs]="isAppMobile">
      <router-outlet (activate)="goOnFromPage()" />
    </main>
    <ng-content />
  `,
  styleUrl: './frame.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Frame {
  private readonly router = inject(Router);
  private readonly main = viewChild.required<ElementRef<HTMLElement>>('main');
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();

  /** The link that led here may be gone with its page: the keyboard goes on from the new content. */
  protected goOnFromPage(): void {
    if (this.router.navigated) this.main().nativeElement.focus({ preventScroll: true });
  }
}
