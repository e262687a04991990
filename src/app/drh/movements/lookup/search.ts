/*
 * Collects the criteria for finding one employee and hands them to the lookup that the page passes
 * in. It sends no query itself: a submit gives the cleaned criteria to `search` of the lookup,
 * which puts them in the address or loads again if they are there already. The criteria read from
 * that address come back through `searchInfos` and refill the form, so the address is the source
 * of what the fields show.
 */
import {
  ChangeDetectionStrategy,
  Component,
  effect,
  inject,
  input,
  signal,
  untracked,
} from '@angular/core';
import { FormBuilder, ReactiveFormsModule, type ValidatorFn } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { UserService } from '@app/core/session/user-service';
import { Birthdate } from '@app/ui/birthdate/birthdate';
import { Field } from '@app/ui/field/field';
import { SendForm } from '@app/ui/forms/send-form';
import { SocialSecurityNumberField } from '@app/ui/forms/social-security-number-field';
import { ListState } from '@app/ui/list-state/list-state';
import { makeSocialSecurityNumberValidator } from '@app/ui/validators/custom-social-security-number';
import type { EmployeeLookup } from './employee-lookup';
import { addressLines, isOnePerson } from './found-employee';

const isNumber = makeSocialSecurityNumberValidator(false);
/** Whoever erased the number searches by name. */
const numberRule: ValidatorFn = (control) => (control.value ? isNumber(control) : null);

/** Asks for an employee, and shows who was found. */
@Component({
  selector: 'quorvane-search',
  imports: [
    Birthdate,
    Field,
    ListState,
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
  protected readonly form = inject(FormBuilder).nonNullable.group({
    socialSecurityNumber: ['', numberRule],
    lastname: '',
    firstname: '',
    birthdate: '',
  });
  /** Too little is given to find a single person. */
  protected readonly isAmbiguous = signal(false);

  constructor() {
    effect(() => {
      // Undefined while nobody is looked up; spreading it gives an empty object, and the reset
      // then puts every field back to its initial empty text.
      const criteria = this.lookup().searchInfos();
      // Without its field, a number that came with the address would narrow every search by name.
      const shown = { ...criteria, ...(this.isBenefits && { socialSecurityNumber: '' }) };
      // Only `lookup` and `searchInfos` may trigger this effect. A signal read during the reset
      // would otherwise become a dependency, and its next change would overwrite what somebody is
      // typing.
      untracked(() => this.form.reset(shown));
    });
  }

  protected readonly validSearch = async () => {
    const { socialSecurityNumber, lastname, firstname, birthdate } = this.form.getRawValue();
    const criteria = {
      socialSecurityNumber: stripSpaces(socialSecurityNumber),
      lastname: lastname.trim(),
      firstname: firstname.trim(),
      birthdate,
    };
    // A number is enough alone; without one, last name, first name and birthdate are all needed. A
    // last name and first name without a birthdate set the flag, and no search starts. Fields of
    // blanks count as empty after the trim above.
    this.isAmbiguous.set(!isOnePerson(criteria));
    if (!this.isAmbiguous()) this.lookup().search(criteria);
  };
}
