/*
 * Shows the bank part on a sample card with a form of its own, and a button that marks its
 * controls as touched.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { PlatformService } from '@app/core/platform/platform-service';
import { Bank } from '@app/ui/bank/bank';

/**
 * The provider belongs to this component, so only the sample and its children get this
 * PlatformService. It has just two methods; a child that calls another one fails until it is added
 * here.
 */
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
      provide: PlatformService,
      useValue: { isBenefits: () => true, isDrhPlatform: () => false },
    },
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BankSample {
  /**
   * The builder is non-nullable: a reset brings back 'EUR' and empty strings, not null.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    accountFullname: '',
    country: '',
    institution: '',
    bankNumber: '',
    bic: '',
    currency: 'EUR',
  });
}
