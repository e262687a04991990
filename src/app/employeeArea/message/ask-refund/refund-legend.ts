/*
 * Shows one of two explanations next to the claim form, chosen by a flag in the store: a short
 * notice, or a text with a postal address and a link to the documents page. All wording comes from
 * translations whose keys share one prefix.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { selectIsCfe } from '@app/records/store/slices';

/** How claims travel: through the expatriates' social-security fund, or large ones by letter. */
@Component({
  selector: 'quorvane-refund-legend',
  imports: [RouterLink, TranslatePipe],
  template: `
    @if (isCFE()) {
      <div class="notice">
        <p [innerHTML]="legend + 'line1-cfe' | translate"></p>
        <p>{{ legend + 'line2-cfe' | translate }}</p>
      </div>
    } @else {
      <p>{{ legend + 'line1' | translate }}</p>
      <address>
        <strong>{{ legend + 'address.line1' | translate }}</strong>
        {{ legend + 'address.line2' | translate }}<br />
        {{ legend + 'address.line3' | translate }}
      </address>
      <p>
        {{ legend + 'line2' | translate }}
        <a routerLink="/mon-espace/mes-documents" target="_blank">{{
          legend + 'link' | translate
        }}</a>
      </p>
    }
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: 20px;
    }

    address {
      margin: 16px 0;
      font-style: normal;
      text-align: center;
    }

    strong {
      display: block;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RefundLegend {
  /**
   * A signal, so the template changes over if the flag changes while the legend is on screen.
   */
  protected readonly isCFE = inject(Store).selectSignal(selectIsCfe);
  /**
   * The final dot matters, as the template appends the last part directly. A pipe binds more
   * loosely than +, so legend + 'line1' | translate joins the key first and translates the whole.
   */
  protected readonly legend = 'employeeArea.message.askrefund.legend.';
}
