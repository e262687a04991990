/*
 * Tells the employee that the request is signed, with a sentence that depends on the declared
 * type, and leads to the sign-in page. The type is read from the exemption service before the same
 * service is told to drop the answers.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { DispenseService } from '@app/records/exemption/dispense-service';

/** By what was asked for: a declaration is taken as it is, a proof is still looked at. */
const texts: Record<string, string> = {
  D911: 'dispense.stepConfirmation.good.text.d911',
  R242: 'dispense.stepConfirmation.good.text.r242',
};

/** The request for an exemption is signed. */
@Component({
  selector: 'quorvane-dispense-step-confirmation-success',
  imports: [RouterLink, TranslatePipe],
  template: `
    <section class="card">
      <span class="im-check"></span>
      <h1 id="page-title">{{ 'dispense.stepConfirmation.title.good' | translate }}</h1>
      @if (text) {
        <p>{{ text | translate }}</p>
      }
      <a class="btn btn-primary" routerLink="/login">
        {{ 'dispense.stepConfirmation.form.good.submit' | translate }}
      </a>
    </section>
  `,
  styleUrl: '../../membership/ends/end-card.scss',
  host: { class: 'page-width' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DispenseStepConfirmationSuccess {
  private readonly dispense = inject(DispenseService);
  /**
   * A type without an entry gives undefined, and the template then leaves the paragraph out.
   * Fields are initialised before the constructor body runs, so this reads the type ahead of
   * dropAnswers().
   */
  protected readonly text = texts[this.dispense.getDeclaredType()];

  constructor() {
    this.dispense.dropAnswers();
  }
}
