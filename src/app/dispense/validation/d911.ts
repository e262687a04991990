import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { Address } from '@app/shell/address/address';
import { Field } from '@app/shell/field/field';
import { InfoBulle } from '@app/shell/info-bulle/info-bulle';
import { ListState } from '@app/shell/list-state/list-state';
import { DispenseService } from '../dispense-service';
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
  protected readonly companies = screenLoad(
    () => this.asked().company || undefined,
    () => this.dispense.getCompanyInsuranceList(),
    { spinner: false },
  );
}
