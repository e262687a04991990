import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { UserService } from '@app/core/session/user-service';
import { Bank } from '@app/ui/bank/bank';

@Component({
  selector: 'quorvane-bank-sample',
  imports: [Bank],
  template: `
    <section class="card">
      <header class="card-head"><h2>Bank account</h2></header>
      <div class="card-body">
        <quorvane-bank [bank]="form" [showAccountName]="true" />
        <button type="button" class="btn btn-secondary" (click)="form.markAllAsTouched()">
          Valider
        </button>
      </div>
    </section>
  `,
  // Shows the fields of the benefits edition too.
  providers: [
    {
      provide: UserService,
      useValue: { isBenefitsUser: () => true, isBenefitsHierarchy: () => true },
    },
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BankSample {
  protected readonly form = inject(NonNullableFormBuilder).group({
    accountFullname: '',
    country: '',
    institution: '',
    bankNumber: '',
    bic: '',
    currency: 'EUR',
  });
}
