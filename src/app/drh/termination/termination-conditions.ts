import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** On which conditions a company can end its contracts. */
@Component({
  selector: 'quorvane-termination-conditions',
  imports: [TranslatePipe],
  template: `
    @let item = 'rh.termination.conditions.list.item.';
    <p>{{ 'rh.termination.conditions.list' | translate }}</p>
    <ul>
      <li>
        {{ item + 'both' | translate }}
        <ul>
          <li>{{ item + 'both.annualtermination' | translate }}</li>
          <li>{{ item + 'both.othertermination' | translate }}</li>
        </ul>
      </li>
      <li>
        {{ item + 'healthcare-only.1' | translate }}
        <strong>{{ item + 'healthcare-only.2' | translate }}</strong>
        <ul>
          <li>{{ item + 'healthcare-only.list.item.infra-annual-termination' | translate }}</li>
        </ul>
      </li>
    </ul>
    <p>{{ item + 'healthcare-only.list.item.information' | translate }}</p>
    <p>{{ item + 'healthcare-only.list.item.contact' | translate }}</p>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TerminationConditions {}
