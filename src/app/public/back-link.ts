import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';

/** The way back above a text in the phone app, whose pages have no browser around them. */
@Component({
  selector: 'quorvane-back-link',
  imports: [RouterLink, TranslatePipe],
  template: `
    <a [routerLink]="to()">
      <img src="/assets/images/ico/app/ico_back_black.svg" alt="" width="16" height="16" />
      {{ 'go.back' | translate }}
    </a>
  `,
  styles: `
    a {
      display: inline-flex;
      align-items: center;
      gap: 8px;
      min-height: 44px;
      color: inherit;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BackLink {
  readonly to = input.required<string>();
}
