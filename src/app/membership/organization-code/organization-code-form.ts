import { FormControl, type FormGroup } from '@angular/forms';

export interface OrganizationCodeControls {
  /** The code as the field shows it. */
  number: FormControl<string>;
  /** The fund's name, once it is found. */
  label: FormControl<string>;
  notfound: FormControl<boolean>;
  /** The code is the one that belongs to the address. */
  auto: FormControl<boolean>;
}

/** The host's group may hold more. */
export type OrganizationCodeFormGroup = FormGroup<OrganizationCodeControls>;

/** The controls that `quorvane-organization-code` edits, for the group of its host. */
export function organizationCodeControls(number: string): OrganizationCodeControls {
  const control = <Value>(value: Value) => new FormControl(value, { nonNullable: true });
  return {
    number: control(number),
    label: control(''),
    notfound: control(false),
    auto: control(false),
  };
}
