import { ChangeDetectionStrategy, Component, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import type { RequestCategoryId } from './request-lists';
import { Success } from './success';

/**
 * What all request forms have around them: a title, and once the request has arrived the confirmation
 * in place of the form.
 *
 *     <quorvane-request-frame #frame heading="its.key" category="askquestion">
 *       <form class="card card-fields" [quorvaneSend]="save" (sent)="frame.confirm()" …>
 */
@Component({
  selector: 'quorvane-request-frame',
  imports: [Success, TranslatePipe],
  template: `
    @if (!isAppMobile) {
      <h2 tabindex="-1">{{ heading() | translate }}</h2>
    }
    @if (formIsCorrectlySent()) {
      <quorvane-success [currentCategoryId]="category()" />
    } @else {
      <ng-content />
    }
    <p class="soft">{{ 'common.collectInfoMessage' | translate }}</p>
  `,
  styles: `
    :host {
      display: block;
      max-width: 860px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RequestFrame {
  readonly heading = input.required<string>();
  readonly category = input.required<RequestCategoryId>();

  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
  protected readonly formIsCorrectlySent = signal(false);

  confirm(): void {
    this.formIsCorrectlySent.set(true);
  }
}
