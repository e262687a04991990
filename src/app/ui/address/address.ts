import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type OnChanges,
  type OnInit,
  inject,
  input,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  type AbstractControl,
  type FormGroup,
  ReactiveFormsModule,
  type ValidatorFn,
  Validators,
} from '@angular/forms';
import { NgbHighlight, NgbTypeahead } from '@ng-bootstrap/ng-bootstrap';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import {
  BehaviorSubject,
  type Observable,
  Subject,
  combineLatest,
  distinctUntilChanged,
  filter,
  map,
  startWith,
  switchMap,
} from 'rxjs';
import { AddressService } from '@app/core/address/address-service';
import type { Country } from '@app/core/address/country';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { AppConstants } from '@app/core/reference/app-constants';
import { failure } from '@app/core/reference/failure';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { searchable, toPlainLetters } from '@app/core/reference/texts';
import { Field } from '../field/field';
import { stringAlphaRule } from '../validators/custom-string-alpha';
import { stringAlphanumericRule } from '../validators/custom-string-alphanumeric';
import { makeZipcodeValidator } from '../validators/make-zipcode-validator';
import { shortHouseNumber } from './short-house-number';
import { longestLine, shortStreet } from './short-street';
import { StreetService } from './street-service';

/** People write a street with accents and ligatures that its name has lost. */
const wordsOf = (street: string) => searchable(toPlainLetters(street));

type AddressControl = 'country' | 'zipcode' | 'city' | 'number' | 'street' | 'label' | 'street2';

/**
 * Edits a postal address in a group of its host, which has the controls `country`, `zipcode`,
 * `city`, `number`, `street`, `label` and `street2`. In France the zip code gives the cities.
 */
@Component({
  selector: 'quorvane-address',
  imports: [Field, NgbHighlight, NgbTypeahead, ReactiveFormsModule, TranslatePipe],
  templateUrl: './address.html',
  styleUrl: './address.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Address implements OnInit, OnChanges {
  readonly address = input.required<FormGroup>();
  /** Puts the rules of an address on the controls, in place of the host's. */
  readonly setValidateurs = input(false);
  /** While true, every change of an input looks the cities up again. */
  readonly changeCity = input(false);

  private readonly addressService = inject(AddressService);
  private readonly streetService = inject(StreetService);
  private readonly errors = inject(ErrorService);
  private readonly translate = inject(TranslateService);
  private readonly destroyRef = inject(DestroyRef);

  protected readonly isBenefitsUser = inject(PlatformService).isBenefits();
  protected readonly isFrench = signal(true);
  /** While the list is on its way, the field keeps its place; without one it is left out. */
  protected readonly countries = signal<Country[] | null>(null);
  protected readonly cities = signal<string[]>([]);
  /** A French zip code that no city has. */
  protected readonly unknownZip = signal('');
  protected readonly isLoadingCity = signal(false);
  /** How many streets are suggested for what was typed, as far as that is known. */
  protected readonly streetCount = signal<number | undefined>(undefined);
  /** The city of a new zip code could not be had: its field asks again. */
  protected isCityLost = false;
  protected group!: FormGroup<Record<AddressControl, AbstractControl<string>>>;

  /** The streets that answer to the text that was `asked`. */
  private readonly streets = new BehaviorSubject<{ asked: string; names: string[] } | null>(null);
  /** What is asked for; null ends it, as a late answer would open the list again. */
  private readonly streetLookups = new Subject<{ zipcode: string; street: string } | null>();

  constructor() {
    this.streetLookups
      .pipe(
        switchMap(async (lookup) => {
          if (!lookup) return null;
          const { zipcode, street } = lookup;
          const found = await this.streetService.findStreets(zipcode, street);
          // Suggestions are a help: without them the street is typed in full.
          return found.success ? { asked: wordsOf(street), names: found.data } : null;
        }),
        filter((answer) => answer !== null),
        takeUntilDestroyed(),
      )
      .subscribe((answer) => this.streets.next(answer));
  }

  ngOnInit(): void {
    this.group = this.address();
    const { country } = this.group.controls;
    if (country.value === '') country.setValue(AppConstants.COUNTRY_SLUG_FR);
    country.valueChanges
      .pipe(startWith(country.value), takeUntilDestroyed(this.destroyRef))
      .subscribe((slug) => this.isFrench.set(slug === AppConstants.COUNTRY_SLUG_FR));
    if (this.setValidateurs()) this.setRules();
    this.group.controls.zipcode.addValidators(this.knownZipRule);
    this.translate.onLangChange
      .pipe(startWith(null), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => void this.loadCountries());
    void this.findCities();
  }

  ngOnChanges(): void {
    // Called once before the group is taken.
    if (this.group && this.changeCity()) void this.findCities();
  }

  protected async findCities(): Promise<void> {
    const { zipcode, city } = this.group.controls;
    // The blanks of a recorded British code stay: an address that nobody changed is not sent anew.
    if (this.isFrench() || zipcode.dirty) zipcode.setValue(stripSpaces(zipcode.value));
    if (this.setValidateurs()) this.setCityRules();
    this.unknownZip.set('');
    // Both are judged by the country. The town is not told anew: it may still be that of the former zip code.
    city.updateValueAndValidity({ emitEvent: false });
    zipcode.updateValueAndValidity();
    const zip = zipcode.value;
    if (!this.isFrench() || !/^\d{5}$/.test(zip)) {
      this.cities.set([]);
      return;
    }

    this.isLoadingCity.set(true);
    // The form is not sent with the town of the former zip code.
    if (zipcode.enabled) zipcode.markAsPending();
    const found = await this.addressService.getCities(zip);
    this.isLoadingCity.set(false);
    // Country and zip code may have been changed meanwhile.
    if (!this.isFrench() || zipcode.value !== zip) return;
    this.isCityLost = !found.success && zipcode.dirty;
    if (this.errors.isDone(found)) this.offerCities(found.data.map((row) => row.city));
    if (this.isCityLost) city.setValue('');
    zipcode.updateValueAndValidity();
  }

  /** Looks the town up as leaving the field does, and sends nothing: the street may still be that of the former town. */
  protected enterZipcode(event: Event): void {
    event.preventDefault();
    const field = event.target as HTMLInputElement;
    field.blur();
    field.focus();
  }

  private offerCities(cities: string[]): void {
    const { zipcode, city } = this.group.controls;
    this.cities.set(cities);
    if (!cities.length) this.unknownZip.set(zipcode.value);
    const known = cities.length === 1 ? cities[0] : cities.find((name) => name === city.value);
    // Also told when it has kept its name, as the same name is elsewhere another town.
    city.setValue(known ?? '');
  }

  protected shortenNumber(): void {
    const { number } = this.group.controls;
    number.setValue(shortHouseNumber(number.value));
  }

  protected leaveStreet(): void {
    const { street } = this.group.controls;
    const short = shortStreet(street.value);
    if (short !== street.value) street.setValue(short);
    // The line that says none was found stays: the page must not move under what is being pressed.
    this.streetCount.update((count) => count && undefined);
  }

  protected findStreets(): void {
    const { zipcode, street } = this.group.getRawValue();
    if (!this.isFrench() || !street) return;
    this.streetLookups.next({ zipcode, street });
  }

  /** Takes the street that is marked, or the text as it stands. The form is only sent by its button. */
  protected enterStreet(event: Event): void {
    event.preventDefault();
    this.streetLookups.next(null);
  }

  protected forgetStreets(): void {
    this.streetLookups.next(null);
    this.streets.next(null);
    this.streetCount.set(undefined);
  }

  protected readonly suggestStreets = (typed: Observable<string>): Observable<string[]> =>
    combineLatest([typed, this.streets]).pipe(
      map(([text, streets]) => {
        const typed = wordsOf(text);
        this.streetCount.set(undefined);
        if (!this.isFrench() || !typed || !streets) return { text, found: [] };
        const found = streets.names.filter((name) => searchable(name).includes(typed));
        // The answer to another text does not tell that this one is unknown.
        if (found.length || typed.includes(streets.asked)) this.streetCount.set(found.length);
        return { text, found };
      }),
      // The same list once more would take the mark away from a street that is being chosen.
      distinctUntilChanged((before, now) => JSON.stringify(before) === JSON.stringify(now)),
      map(({ found }) => found),
    );

  private async loadCountries(): Promise<void> {
    const result = await this.addressService.getCountries();
    // The address can be given without its country field; a list that is there stays.
    this.countries.update((list) => (result.success ? result.data : (list ?? [])));
    if (result.success) this.findStreets();
  }

  private readonly knownZipRule: ValidatorFn = ({ value }) =>
    value && value === this.unknownZip() ? failure('zipcodeUnknown') : null;

  private setRules(): void {
    const { country, zipcode, number, street, label, street2 } = this.group.controls;
    const { required, maxLength } = Validators;
    country.setValidators(required);
    zipcode.setValidators([required, makeZipcodeValidator()]);
    number.setValidators([maxLength(4), stringAlphanumericRule]);
    street.setValidators([required, maxLength(longestLine), stringAlphanumericRule]);
    label.setValidators([maxLength(longestLine), stringAlphanumericRule]);
    street2.setValidators([maxLength(longestLine), stringAlphanumericRule]);
    Object.values(this.group.controls).forEach((control) => control.updateValueAndValidity());
  }

  private setCityRules(): void {
    const { required, maxLength } = Validators;
    this.group.controls.city.setValidators([
      required,
      maxLength(longestLine),
      ...(this.isFrench() ? [stringAlphaRule] : []),
    ]);
  }
}
