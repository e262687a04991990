import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type OnInit,
  inject,
  input,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { startWith } from 'rxjs';
import { countryList } from '@app/core/address/country-list';
import { PlatformService } from '@app/core/platform/platform-service';
import { AppConstants } from '@app/core/reference/app-constants';
import { Field } from '../field/field';
import { ask } from '../forms/ask';
import { CustomStringAlphanumeric } from '../validators/custom-string-alphanumeric';
import { CustomBic } from './custom-bic';
import { CustomIban } from './custom-iban';
import { HolderName } from './holder-name';

/**
 * Edits a bank account in a group of its host. Fields show for the controls that the group has, of
 * `accountFullname`, `country`, `institution`, `bankNumber`, `bic` and `currency`; `accountType`
 * tells who holds the account. Rules hold for the fields on screen alone.
 */
@Component({
  selector: 'quorvane-bank',
  imports: [
    CustomBic,
    CustomIban,
    CustomStringAlphanumeric,
    Field,
    HolderName,
    ReactiveFormsModule,
  ],
  templateUrl: './bank.html',
  // An IBAN is long, and has a question beside its label.
  styles: `
    @use 'breakpoints';

    .field-grid {
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 340px), 1fr));
    }

    // So that a phone shows the whole of an IBAN.
    [formControlName='bankNumber'] {
      @include breakpoints.mobile {
        padding-inline: 8px;
        letter-spacing: -0.06em;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Bank implements OnInit {
  readonly bank = input.required<FormGroup>();
  readonly currencies = input(true);
  /** Asks for the bank's address outside the benefits edition too. */
  readonly institution = input(false);
  readonly showAccountName = input(false);

  private readonly destroyRef = inject(DestroyRef);
  protected readonly isBenefitsUser = inject(PlatformService).isBenefits();
  protected readonly countries = this.isBenefitsUser ? countryList() : () => [];
  protected readonly hasOtherHolder = signal(false);
  protected group!: FormGroup;

  ngOnInit(): void {
    this.group = this.bank();
    const { accountType, accountFullname } = this.group.controls;
    accountType?.valueChanges
      .pipe(startWith(accountType.value), takeUntilDestroyed(this.destroyRef))
      .subscribe((type) => {
        this.hasOtherHolder.set(isOtherHolder(type));
        if (accountFullname) ask(accountFullname, isOtherHolder(type) || this.showAccountName());
      });
  }
}

/** An account that is not the insured's or the partner's alone needs its holder's name. */
function isOtherHolder(accountType: string): boolean {
  return (
    accountType === AppConstants.BENEFICIARY_BANK_MIXTE ||
    accountType === AppConstants.BENEFICIARY_BANK_OTHER
  );
}
