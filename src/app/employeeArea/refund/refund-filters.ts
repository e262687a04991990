import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  inject,
  model,
  signal,
} from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { selectMember } from '@app/records/store/user-slice';
import { PeriodFields } from '@app/ui/filters/period-fields';
import { SidePanel } from '@app/ui/side-panel/side-panel';
import { type RefundFilter, emptyRefundFilter } from './refund-filter';
import { RefundService } from './refund-service';

/** What the reimbursements page shows: whose, of which period, paid to whom. */
@Component({
  selector: 'quorvane-refund-filters',
  imports: [PeriodFields, SidePanel, TranslatePipe],
  templateUrl: './refund-filters.html',
  styleUrl: '../../ui/filters/filters.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RefundFilters {
  /** On a narrow screen, whether the panel is open. */
  readonly modal = model(false);

  private readonly refunds = inject(RefundService);
  private readonly entry = inject(Store).selectSignal(selectMember);

  protected readonly isBenefits = inject(PlatformService).isBenefits();
  protected readonly member = computed(() => this.entry()?.user.civility);
  protected readonly beneficiaries = computed(() =>
    (this.entry()?.beneficiaryList ?? []).map(({ civility }) => civility),
  );
  protected readonly people = computed(() => {
    const member = this.member();
    const hasBox = member?.firstname && member.lastname;
    return hasBox ? [member, ...this.beneficiaries()] : this.beneficiaries();
  });

  protected readonly everyBeneficiaryChecked = signal(true);
  protected readonly filter = signal<RefundFilter>({
    ...emptyRefundFilter(),
    beneficiary: this.everyName(),
  });

  constructor() {
    // The next visit starts unfiltered.
    inject(DestroyRef).onDestroy(() => this.refunds.setFilters(emptyRefundFilter()));
  }

  protected change(fields: Partial<RefundFilter>): void {
    this.filter.update((filter) => ({ ...filter, ...fields }));
  }

  /** Unticking the family keeps everybody ticked, so that only those to leave out need a click. */
  protected toggleEveryBeneficiary(): void {
    this.everyBeneficiaryChecked.update((checked) => !checked);
    if (this.everyBeneficiaryChecked()) this.change({ beneficiary: this.everyName() });
  }

  protected toggleBeneficiary(name: string): void {
    const names = this.filter().beneficiary;
    this.change({
      beneficiary: names.includes(name)
        ? names.filter((other) => other !== name)
        : [...names, name],
    });
  }

  protected applyFilter(): void {
    // The whole family is no list of names: it has also those whom the member's record lacks.
    const beneficiary = this.everyBeneficiaryChecked() ? [] : this.filter().beneficiary;
    this.refunds.setFilters({ ...this.filter(), beneficiary });
    this.modal.set(false);
  }

  private everyName(): string[] {
    const names = this.beneficiaries().map(({ firstname }) => firstname);
    const own = this.member()?.firstname;
    return own ? [...names, own] : names;
  }
}
