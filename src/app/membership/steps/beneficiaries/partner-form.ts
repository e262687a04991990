/*
 * Shows the partner's form and works out, at each change of its value, which questions apply.
 * askPartner does this from the form, the insured person and two facts about the platform and the
 * company, and its result is kept in the asked signal for the template. Whether a fund must be
 * named is settled once, when the component starts.
 */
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
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { startWith } from 'rxjs';
import { PlatformService } from '@app/core/platform/platform-service';
import { civilities } from '@app/core/reference/code-lists';
import type { MembershipUser } from '@app/records/enrolment/membership-user';
import { EitherOr } from '@app/ui/either-or/either-or';
import { Field } from '@app/ui/field/field';
import { SocialSecurityNumberField } from '@app/ui/forms/social-security-number-field';
import { PhoneForm } from '@app/ui/phone/phone-form';
import { OrganizationCode } from '../../organization-code/organization-code';
import { SocialScheme } from '../../organization-code/social-scheme';
import { insuresAbroad } from '../../step/insures-abroad';
import { readerWords } from '../../step/reader-words';
import { BeneficiaryAddress } from './beneficiary-address';
import { type PartnerFields, askPartner } from './partner-fields';

/** What is asked about the partner. */
@Component({
  selector: 'quorvane-partner-form',
  imports: [
    BeneficiaryAddress,
    EitherOr,
    Field,
    OrganizationCode,
    PhoneForm,
    ReactiveFormsModule,
    SocialScheme,
    SocialSecurityNumberField,
    TranslatePipe,
  ],
  templateUrl: './partner-form.html',
  styleUrl: './beneficiary-parts.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PartnerForm implements OnInit {
  readonly form = input.required<PartnerFields>();
  /** The insured. */
  readonly user = input.required<MembershipUser>();
  readonly hasDefaultFund = input(false);

  /**
   * This and isAbroad are read once, while the fields are initialised, because inject needs that
   * context. Both are handed to askPartner, so its default for isAbroad does not come into play.
   */
  private readonly isBenefits = inject(PlatformService).isBenefits();
  private readonly isAbroad = insuresAbroad();
  private readonly destroyRef = inject(DestroyRef);

  protected readonly words = readerWords();
  protected readonly civilities = civilities;
  protected readonly asked = signal<Partial<ReturnType<typeof askPartner>>>({});
  /** As the plan step was answered: who has a cover of their own has to name their fund. */
  protected isFundRequired = false;

  ngOnInit(): void {
    // Copied before the subscription and not updated afterwards: a later change of the hasMutuelle
    // control leaves the requirement as it was.
    this.isFundRequired = this.hasMutuelle();
    // The null from startWith makes askPartner run at once, so a form nobody has edited also gets
    // its questions and its enabled controls.
    this.form()
      .valueChanges.pipe(startWith(null), takeUntilDestroyed(this.destroyRef))
      .subscribe(() =>
        this.asked.set(askPartner(this.form(), this.user(), this.isBenefits, this.isAbroad)),
      );
  }

  protected hasMutuelle(): boolean {
    return this.form().controls.civility.controls.hasMutuelle.value;
  }

  protected gender(): 'male' | 'female' {
    // Derived from the maiden name question, which is asked for any civility but the male one. A
    // civility not yet chosen therefore gives 'female', and the empty signal before ngOnInit gives
    // 'male'.
    return this.asked().maidenName ? 'female' : 'male';
  }
}
