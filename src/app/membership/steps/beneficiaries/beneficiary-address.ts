/*
 * Shows the switch between the insured's address and a separate one, with address fields for the
 * second case. The switch changes the sameAddress control, and the shared changeAddress function
 * then brings the address group in line with it, using the insured as the source.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import type { MembershipUser } from '@app/records/enrolment/membership-user';
import { Address } from '@app/ui/address/address';
import { EitherOr } from '@app/ui/either-or/either-or';
import { readerWords } from '../../step/reader-words';
import { type AddressControls, changeAddress } from './beneficiary-fields';

/** Whether a person lives with the insured, and where else. */
@Component({
  selector: 'quorvane-beneficiary-address',
  imports: [Address, EitherOr, ReactiveFormsModule, TranslatePipe],
  template: `
    <h3>{{ 'membership.stepBeneficiary.title.address' | translate }}</h3>
    <button quorvaneEitherOr [formControl]="controls().sameAddress" (change)="changeAddress()">
      {{
        words(
          'membership.stepBeneficiary.form.children.sameAddress.' + controls().sameAddress.value
        ) | translate
      }}
    </button>
    @if (!controls().sameAddress.value) {
      <quorvane-address [address]="controls().address" [setValidateurs]="true" />
    }
  `,
  styleUrl: './beneficiary-parts.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BeneficiaryAddress {
  readonly controls = input.required<AddressControls>();
  /**
   * The insured, whose address is copied when the person lives with them.
   */
  readonly user = input.required<MembershipUser>();

  protected readonly words = readerWords();

  protected changeAddress(): void {
    // Inside the method the bare name means the imported function, so this is no recursion.
    // Switched off, it empties street and city and leaves FRANCE as the country; switched on, it
    // puts the insured's address back.
    changeAddress(this.controls(), this.user());
  }
}
