/*
 * Lists companies as buttons and hands the chosen one to the parent, without changing anything
 * itself. An empty list shows a translated message instead.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { DrhHierarchy } from '@app/records/company/drh-hierarchy';

/** The companies that an HR manager can change to. Choosing the one that is open loads it anew. */
@Component({
  selector: 'quorvane-hierarchy-list',
  imports: [TranslatePipe],
  template: `
    <ul>
      @for (company of companies(); track company.id) {
        <li>
          <button
            type="button"
            [attr.aria-current]="company.id === current() || null"
            (click)="closed.emit(company)"
          >
            {{ company.nom }}
          </button>
        </li>
      } @empty {
        <li class="soft">{{ 'error.nohierarchies' | translate }}</li>
      }
    </ul>
  `,
  styleUrl: './hierarchy-list.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HierarchyList {
  readonly companies = input.required<DrhHierarchy[]>();
  /**
   * May be undefined, and then no company is marked. For the others the template passes null,
   * which makes Angular leave out aria-current altogether.
   */
  readonly current = input<string>();
  /**
   * Emits the whole company at each click, the current one included.
   */
  readonly closed = output<DrhHierarchy>();
}
