/*
 * Brings together what the declaration of an existing cover needs: the form, the questions and the
 * window come from the parent, while the list of insurance companies is loaded here if the company
 * is asked for.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { DispenseService } from '@app/records/exemption/dispense-service';
import { Address } from '@app/ui/address/address';
import { Field } from '@app/ui/field/field';
import { InfoBulle } from '@app/ui/info-bulle/info-bulle';
import { ListState } from '@app/ui/list-state/list-state';
import { CoverageEnd } from './coverage-end';
import type { CoverageWindow } from './coverage-window';
import type { DispenseFields, Questions } from './dispense-fields';

/** A declaration of the cover that the employee has. */
@Component({
  selector: 'quorvane-d911',
  imports: [Address, CoverageEnd, Field, InfoBulle, ListState, ReactiveFormsModule, TranslatePipe],
  templateUrl: './d911.html',
  styleUrl: './explained-fields.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class D911 {
  readonly form = input.required<DispenseFields>();
  readonly asked = input.required<Questions>();
  readonly window = input.required<CoverageWindow>();

  private readonly dispense = inject(DispenseService);
  /**
   * The key is true when the company is asked for and undefined otherwise, so that false is not
   * taken for a key. asked() is read inside the function because a required input has no value yet
   * while the fields are initialised.
   */
  protected readonly companies = screenLoad(
    () => this.asked().company || undefined,
    () => this.dispense.getCompanyInsuranceList(),
    { spinner: false },
  );
}
