/*
 * Renders a notice from the member alone: the network's name is derived from the partner number,
 * the date from the contract. An empty start date is turned into null, for which the date pipe
 * prints nothing.
 */
import { DatePipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { MemberUser } from '@app/records/member/member-user';
import { networkName } from './member-network';

/** Tells from when on the partner network serves a member whose contract has not started yet. */
@Component({
  selector: 'quorvane-available-from',
  imports: [DatePipe, TranslatePipe],
  template: `
    <p>
      {{ 'employeeArea.menu.services.all' | translate }}
      <strong>{{ network() }}</strong>
      {{ 'employeeArea.user.tobeavailable' | translate }}
      <strong>{{ member().dateDebutContrat || null | date: 'dd/MM/yyyy' }}</strong>.
    </p>
  `,
  host: { class: 'notice' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AvailableFrom {
  readonly member = input.required<MemberUser>();
  /**
   * Computed, so the name follows when the parent passes another member.
   */
  protected readonly network = computed(() => networkName(this.member().partnerId));
}
