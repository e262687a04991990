import { LowerCasePipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { Router } from '@angular/router';
import { serverErrorBody } from '@app/core/http/server-error-body';
import type { ServiceResult } from '@app/core/http/service-result';
import { wasExplained } from '@app/core/http/was-explained';
import { EmployeeAreaUserService } from '@app/core/member/employee-area-user-service';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { AppConstants } from '@app/core/reference/app-constants';
import { selectMember } from '@app/core/store/user-slice';
import { Address } from '@app/shell/address/address';
import { Bank } from '@app/shell/bank/bank';
import { Field } from '@app/shell/field/field';
import { SendForm } from '@app/shell/forms/send-form';
import { PhoneForm } from '@app/shell/phone/phone-form';
import { failure } from '@app/shell/validators/failure';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { identityFields, readIdentity } from './identity-fields';
import { LevyAccount } from './levy-account';
import { refundHolders } from './refund-holders';

const badRequest = 400;
const signedOut = 401;

/** Changes address, contact and refund account; the back office takes the account by itself. */
@Component({
  selector: 'quorvane-identity-form',
  imports: [
    Address,
    Bank,
    Field,
    LevyAccount,
    LowerCasePipe,
    PhoneForm,
    ReactiveFormsModule,
    SendForm,
    TranslatePipe,
  ],
  templateUrl: './identity-form.html',
  styleUrl: './identity-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class IdentityForm {
  private readonly router = inject(Router);
  private readonly users = inject(EmployeeAreaUserService);
  private readonly errors = inject(ErrorService);
  private readonly ui = inject(UIService);
  protected readonly isBenefits = inject(PlatformService).isBenefits();

  /** The member as the form was opened: no page of the area opens without. */
  private readonly member = inject(Store).selectSignal(selectMember)()!;
  protected readonly user = this.member.user;
  protected readonly holders = refundHolders(this.member);
  protected readonly form = identityFields(this.member, this.isBenefits);
  /** What the back office has by now: each try sends only what differs from it. */
  private readonly saved = readIdentity(this.form, this.isBenefits);
  protected readonly isPartlySaved = signal(false);

  protected readonly save = async (): Promise<boolean> => {
    this.isPartlySaved.set(false);
    const { refund, person } = readIdentity(this.form, this.isBenefits);

    const account = await this.users.updateIBAN(this.saved.refund, refund);
    if (account.success) this.saved.refund = refund;
    else if (statusOf(account) === badRequest) this.refuseAccount(account.data);
    else this.errors.httpError(account.data);
    if (statusOf(account) === signedOut) return false;

    const rest = await this.users.updateAddress(this.saved.person, person);
    if (rest.success) this.saved.person = person;
    else if (account.success || statusOf(account) === badRequest) this.errors.httpError(rest.data);

    // A result without data is that of a part that nobody had changed.
    this.isPartlySaved.set([account, rest].some(({ success, data }) => success && !!data));
    return account.success && rest.success;
  };

  private refuseAccount(answer: unknown): void {
    this.form.controls.refund.controls.bankNumber.setErrors(failure('ibanValidator'));
    if (wasExplained(answer)) return;
    this.ui.showAlert(
      serverErrorBody(answer).message ?? '',
      'Impossible de mettre à jour votre IBAN. Veuillez vérifier le format...',
    );
  }

  protected showOverview(): void {
    void this.router.navigateByUrl('/mon-espace/mon-identite');
  }

  protected takeHolderName(): void {
    const { accountType, accountFullname } = this.form.controls.refund.controls;
    const holder = this.holders.find(({ value }) => value === accountType.value);
    accountFullname.setValue(holder?.fullname ?? '');
  }

  protected switchSecondAddress(): void {
    const { hasSecondAddress, secondAddress } = this.form.controls;
    if (!hasSecondAddress.value) return secondAddress.disable();
    secondAddress.enable();
    const { country } = secondAddress.controls;
    // An address that is not there has a country that nobody can choose.
    if (country.value === AppConstants.COUNTRY_CODE_FR) {
      country.setValue(AppConstants.COUNTRY_SLUG_FR);
    }
  }
}

function statusOf({ data }: ServiceResult): number | undefined {
  return (data as { status?: number } | undefined)?.status;
}
