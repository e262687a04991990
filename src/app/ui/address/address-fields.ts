import { FormBuilder, Validators } from '@angular/forms';
import type { PostalAddress } from '@app/records/member/member-user';
import { stringAlphanumericRule } from '../validators/custom-string-alphanumeric';
import { makeZipcodeValidator } from '../validators/make-zipcode-validator';
import { longestLine } from './short-street';

const { required, maxLength } = Validators;

export const noAddress: PostalAddress = {
  number: '',
  street: '',
  street2: '',
  label: '',
  city: '',
  zipcode: '',
  country: '',
};

/** The group that `quorvane-address` edits, with its rules. */
export function addressFields(address: PostalAddress = noAddress) {
  const line = [maxLength(longestLine), stringAlphanumericRule];
  return new FormBuilder().nonNullable.group({
    country: [address.country, required],
    city: [address.city, [required, ...line]],
    zipcode: [address.zipcode, [required, makeZipcodeValidator()]],
    number: [address.number, [maxLength(4), stringAlphanumericRule]],
    street: [address.street, [required, ...line]],
    label: [address.label, line],
    street2: [address.street2, line],
  });
}
