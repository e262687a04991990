import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type OnInit,
  computed,
  inject,
  input,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  type AbstractControl,
  type FormGroup,
  ReactiveFormsModule,
  Validators,
} from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { distinctUntilChanged, startWith } from 'rxjs';
import { countryList } from '@app/core/address/country-list';
import { AppConstants } from '@app/core/reference/app-constants';
import { withoutHomeZero } from '@app/core/reference/phone-number';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { Field } from '../field/field';
import { CustomFrenchPhone } from './custom-french-phone';
import { CustomPhoneCountry } from './custom-phone-country';
import { CustomPrefixMobileFr } from './custom-prefix-mobile-fr';
import { groupFrenchPhone, groupPhoneField } from './french-phone';

/**
 * Edits a telephone number in a group of its host: the dialling code in `phoneCountry` and the
 * number in `phone`, or `mobileCountry` and `mobile`.
 */
@Component({
  selector: 'quorvane-phone-form',
  imports: [
    CustomFrenchPhone,
    CustomPhoneCountry,
    CustomPrefixMobileFr,
    Field,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './phone-form.html',
  styleUrl: './phone-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PhoneForm implements OnInit {
  readonly phone = input.required<FormGroup>();
  /** Translated text; may hold simple HTML. */
  readonly label = input('');
  readonly isMobile = input(false);
  readonly required = input(false);
  /** Explains what the number is for instead of what is wrong with it. */
  readonly forDrh = input(false);
  readonly submitForm = input(false);

  private readonly destroyRef = inject(DestroyRef);
  private readonly countries = countryList();
  protected readonly phoneCodes = computed(() =>
    this.countries().flatMap(({ phoneCodeList }) => phoneCodeList),
  );
  protected readonly isFrench = signal(false);
  protected group!: FormGroup;
  protected codeName = 'phoneCountry';
  protected numberName = 'phone';

  ngOnInit(): void {
    this.group = this.phone();
    if (this.isMobile()) [this.codeName, this.numberName] = ['mobileCountry', 'mobile'];
    const code = this.group.controls[this.codeName];
    if (this.required()) {
      for (const control of [code, this.number]) {
        control.addValidators(Validators.required);
        control.updateValueAndValidity();
      }
    }
    code.valueChanges
      .pipe(startWith(code.value), distinctUntilChanged(), takeUntilDestroyed(this.destroyRef))
      .subscribe((value) => this.followCode(value));
  }

  protected get number(): AbstractControl<string | null> {
    return this.group.controls[this.numberName];
  }

  /** Puts the number into the form that its dialling code asks for. */
  private followCode(code: string): void {
    this.isFrench.set(code === AppConstants.PHONE_CODE_FR);
    const number = stripSpaces(this.number.value);
    if (number) this.number.setValue(this.isFrench() ? groupFrenchPhone(number).text : number);
  }

  protected groupNumber(field: HTMLInputElement, event?: Event): void {
    groupPhoneField(this.number, field, event);
  }

  /**
   * Once the field is left, or the form sent from it: the 0 that it shows by itself is no number, and
   * the dialling code of "+32 470…" goes where it belongs.
   */
  protected tidyNumber(): void {
    const number = withoutHomeZero(stripSpaces(this.number.value));
    if (/^0+$/.test(number)) this.number.setValue('');
    const international = /^(?:\+|00)(\d.*)/.exec(number)?.[1].replace(/\D/g, '') ?? '';
    const [code] = this.phoneCodes()
      .map((phoneCode) => phoneCode.code)
      .filter((known) => international.startsWith(known))
      .sort((one, other) => other.length - one.length);
    if (!code) return;
    this.number.setValue(international.slice(code.length));
    this.group.controls[this.codeName].setValue(code);
  }
}
