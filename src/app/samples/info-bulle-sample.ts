/*
 * Shows a help bubble in two ways: put around a select by hand, and asked of a field through its
 * `help` input. Both are told to be open from the start. The two controls belong to no form group,
 * and nothing is sent.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { Field } from '@app/ui/field/field';
import { InfoBulle } from '@app/ui/info-bulle/info-bulle';

@Component({
  selector: 'quorvane-info-bulle-sample',
  imports: [Field, InfoBulle, ReactiveFormsModule],
  template: `
    <section class="card">
      <header class="card-head"><h2>Help bubbles</h2></header>
      <div class="card-body">
        <quorvane-field label="Type de reprise">
          <quorvane-info-bulle
            message="Merci de renseigner le type de reprise"
            [openInfoBulleObj]="true"
          >
            <select [formControl]="kind">
              <option value="none">Non repris à ce jour</option>
            </select>
          </quorvane-info-bulle>
        </quorvane-field>
        <quorvane-field
          label="Date d'arrêt de travail"
          help="Merci de renseigner la date d'arrêt de travail"
          [isHelpOpen]="true"
        >
          <input [formControl]="day" />
        </quorvane-field>
      </div>
    </section>
  `,
  styles: `
    quorvane-field {
      max-width: 410px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InfoBulleSample {
  /**
   * Equal to the value of the only option, so the select starts with that option chosen; a value
   * without an option would leave it blank.
   */
  protected readonly kind = new FormControl('none');
  /**
   * Required and empty, so this control is invalid from the start.
   */
  protected readonly day = new FormControl('', Validators.required);
}
