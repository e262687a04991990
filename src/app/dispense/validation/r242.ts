/*
 * Hands the form, the questions, the window of cover and the motive to the template of an R242
 * exemption, and holds no logic of its own.
 */
import { ChangeDetectionStrategy, Component, input, model } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import type { DispenseMotif } from '@app/records/exemption/dispense-motif';
import { CoverageEnd } from './coverage-end';
import type { CoverageWindow } from './coverage-window';
import type { DispenseFields, Questions } from './dispense-fields';
import { Proof } from './proof';

/** Proof of the cover that the employee has, or of the employer's word. */
@Component({
  selector: 'quorvane-r242',
  imports: [CoverageEnd, Proof, RouterLink, TranslatePipe],
  templateUrl: './r242.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class R242 {
  readonly form = input.required<DispenseFields>();
  readonly asked = input.required<Questions>();
  readonly window = input.required<CoverageWindow>();
  readonly motif = input.required<DispenseMotif>();
  /**
   * A model, unlike the inputs above, so that a change made below can travel back to the step,
   * which does not let the declaration be sent while a proof is asked and missing.
   */
  readonly hasProof = model.required<boolean>();
}
