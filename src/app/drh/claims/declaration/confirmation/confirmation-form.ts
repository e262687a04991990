/*
 * Shows the closing card of the declaration: an outcome text chosen by the scenario, a button for
 * another declaration and a link to the list of claims. It keeps no state and calls no service.
 * The button only raises an event, so resetting the steps is left to whoever hosts the card, while
 * the link opens its own tab and leaves the declaration page as it is.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import type { Scenario } from '../declaration-sinistre';

/** The declaration has arrived; what happens next depends on whether the employee is known. */
@Component({
  selector: 'quorvane-confirmation-form',
  imports: [RouterLink, TranslatePipe],
  template: `
    <div class="card card-body">
      <p class="outcome">
        <span class="im-check"></span>
        {{
          (scenario() === 'FOUND'
            ? 'drh.sinisterDeclaration.confirmation.FOUND'
            : 'drh.sinisterDeclaration.confirmation.NOTFOUND'
          ) | translate
        }}
      </p>
      <button
        type="button"
        class="btn btn-primary"
        (click)="declarerNouveauSinistreEmitter.emit(true)"
      >
        {{ 'drh.sinisterDeclaration.confirmation.newDeclaration' | translate }}
      </button>
      <a class="btn btn-secondary" routerLink="/mon-espace-drh/prevoyance" target="_blank">
        {{ 'drh.sinisterDeclaration.confirmation.goList' | translate }}
      </a>
    </div>
  `,
  styles: `
    .card {
      display: grid;
      justify-items: center;
      gap: 16px;
      padding-block: 40px;
    }

    .outcome {
      max-width: 560px;
      font: 700 20px/1.4 var(--title-font);
      text-align: center;
    }

    .outcome span {
      display: block;
      margin-bottom: 12px;
      color: var(--ok);
      font-size: 40px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ConfirmationForm {
  /**
   * Only 'FOUND' picks the first text: 'NONE', 'NOTFOUND' and an unset value all show the NOTFOUND
   * one.
   */
  readonly scenario = input<Scenario>();
  /**
   * The value is a constant true: the event itself is the message.
   */
  readonly declarerNouveauSinistreEmitter = output<true>();
}
