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
import { startWith } from 'rxjs';
import { countryList } from '@app/core/address/country-list';
import { AppConstants } from '@app/core/reference/app-constants';
import { readNumber, splitNumber } from '@app/core/reference/international-number';
import { isFromAbroad } from '@app/core/reference/phone-number';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { Field } from '../field/field';
import { CustomFrenchPhone } from './custom-french-phone';
import { CustomPhoneCountry } from './custom-phone-country';
import { CustomPrefixMobileFr } from './custom-prefix-mobile-fr';
import { groupFrenchPhone, groupPhoneField, signsOf, withoutFrance } from './french-phone';

/** Rows of the list of countries that stand behind another one with their dialling code. */
const rows: Partial<Record<string, string>> = { FI: 'FIN', IT: 'I', RU: 'RU', US: 'USA', YT: 'YT' };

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
  /** Of the countries with one code the select shows the first: the number's own comes before all. */
  private readonly ownRow = signal<string | undefined>(undefined);
  protected readonly phoneCodes = computed(() => {
    const own = this.countries().filter(({ code }) => code === this.ownRow());
    return [...new Set([...own, ...this.countries()])].flatMap((country) => country.phoneCodeList);
  });
  /** What was typed under France, without the 0 that the field shows by itself. */
  private typed = '';
  protected readonly isFrench = signal(false);
  protected group!: FormGroup;
  protected codeName = 'phoneCountry';
  protected numberName = 'phone';

  ngOnInit(): void {
    this.group = this.phone();
    if (this.isMobile()) [this.codeName, this.numberName] = ['mobileCountry', 'mobile'];
    if (this.required()) {
      for (const control of [this.code, this.number]) {
        control.addValidators(Validators.required);
        control.updateValueAndValidity();
      }
    }
    this.code.valueChanges
      .pipe(startWith(''), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.writeNumber(stripSpaces(this.number.value)));
  }

  private get code(): AbstractControl<string> {
    return this.group.controls[this.codeName];
  }

  protected get number(): AbstractControl<string | null> {
    return this.group.controls[this.numberName];
  }

  /** In the form that its dialling code asks for. */
  private writeNumber(number: string): void {
    this.typed = number;
    this.isFrench.set(this.code.value === AppConstants.PHONE_CODE_FR);
    if (number) this.number.setValue(this.isFrench() ? groupFrenchPhone(number).text : number);
    const [country] = readNumber(number, this.code.value)?.getPossibleCountries() ?? [];
    if (country) this.ownRow.set(rows[country]);
  }

  protected groupNumber(field: HTMLInputElement, event?: Event): void {
    const { data } = (event ?? {}) as Partial<InputEvent>;
    const [signs, shown] = [field.value, groupFrenchPhone(this.typed).text].map(signsOf);
    const isBehind = !!data && signs === shown + signsOf(data);
    this.typed = withoutFrance(isBehind ? this.typed + data : field.value);
    // Where a 0 alone is left, it is the field's own.
    if (!data && signs === '0') this.typed = '';
    groupPhoneField(this.number, field, event, isBehind ? this.typed : undefined);
  }

  /**
   * Once the field is left, or the form sent from it: the 0 that it shows by itself is no number, and
   * the dialling code of "+32 470…" goes where it belongs.
   */
  protected tidyNumber(): void {
    const text = this.number.value ?? '';
    if (/^[0\s]+$/.test(text)) return this.number.setValue('');
    const read = readNumber(text, this.code.value);
    const isSettled = !this.isFrench() && !isFromAbroad(text);
    if (isSettled || !read?.isPossible()) return this.writeNumber(text);
    const { code, number } = splitNumber(read);
    this.code.setValue(code);
    this.writeNumber(number);
  }
}
