import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** The key of a label and its value; some values are keys as well. */
export type Fact = readonly [label: string, value: string, kind?: 'translate'];

/** Labels and values, in columns where there is room. */
@Component({
  selector: 'quorvane-claim-facts',
  imports: [TranslatePipe],
  template: `
    @for (facts of columns(); track $index) {
      <dl class="facts">
        @for (fact of facts; track fact[0]) {
          <div>
            <dt>{{ fact[0] | translate }}</dt>
            <dd>{{ fact[2] ? (fact[1] | translate) : fact[1] }}</dd>
          </div>
        }
      </dl>
    }
  `,
  styleUrl: './claim-facts.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ClaimFacts {
  readonly columns = input.required<readonly (readonly Fact[])[]>();
}
