import {
  ChangeDetectionStrategy,
  Component,
  effect,
  inject,
  input,
  signal,
  untracked,
} from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, type ValidatorFn } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { UserService } from '@app/core/session/user-service';
import { Birthdate } from '@app/ui/birthdate/birthdate';
import { Field } from '@app/ui/field/field';
import { SendForm } from '@app/ui/forms/send-form';
import { SocialSecurityNumberField } from '@app/ui/forms/social-security-number-field';
import { makeSocialSecurityNumberValidator } from '@app/ui/validators/custom-social-security-number';
import type { EmployeeLookup } from './employee-lookup';
import { addressLines } from './found-employee';

const isNumber = makeSocialSecurityNumberValidator(false);
/** Whoever erased the number searches by name. */
const numberRule: ValidatorFn = (control) => (control.value ? isNumber(control) : null);

/** Asks for an employee, and shows who was found. */
@Component({
  selector: 'quorvane-search',
  imports: [
    Birthdate,
    Field,
    ReactiveFormsModule,
    SendForm,
    SocialSecurityNumberField,
    TranslatePipe,
  ],
  templateUrl: './search.html',
  styleUrl: './search.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Search {
  readonly lookup = input.required<EmployeeLookup>();

  protected readonly isBenefits = inject(UserService).isBenefitsHierarchy();
  protected readonly addressLines = addressLines;
  protected readonly form = new FormGroup({
    socialSecurityNumber: new FormControl('', numberRule),
    lastname: new FormControl(''),
    firstname: new FormControl(''),
    birthdate: new FormControl(''),
  });
  /** Too little is given to find a single person. */
  protected readonly isAmbiguous = signal(false);

  constructor() {
    // A number that came with the address would narrow every search by name.
    if (this.isBenefits) this.form.controls.socialSecurityNumber.disable();
    effect(() => {
      const criteria = this.lookup().searchInfos();
      untracked(() => this.form.patchValue(criteria ?? {}));
    });
  }

  protected readonly validSearch = async () => {
    const { socialSecurityNumber, lastname, firstname, birthdate } = this.form.value;
    const criteria = {
      socialSecurityNumber: stripSpaces(socialSecurityNumber),
      lastname: lastname?.trim(),
      firstname: firstname?.trim(),
      birthdate,
    };
    const hasPerson = criteria.lastname && criteria.firstname && birthdate;
    this.isAmbiguous.set(!criteria.socialSecurityNumber && !hasPerson);
    if (!this.isAmbiguous()) this.lookup().search(criteria);
  };
}
