import type { HttpErrorResponse } from '@angular/common/http';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  type OnInit,
  effect,
  inject,
  input,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import {
  EMPTY,
  type Observable,
  Subject,
  distinctUntilChanged,
  filter,
  from,
  map,
  merge,
  of,
  startWith,
  switchMap,
  tap,
} from 'rxjs';
import type { ServiceResult } from '@app/core/http/service-result';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { AppConstants } from '@app/core/reference/app-constants';
import { failure } from '@app/core/reference/failure';
import {
  type FundReference,
  SocialSecurityService,
} from '@app/core/reference/social-security-service';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { Field } from '@app/ui/field/field';
import { readerWords } from '../step/reader-words';
import { OrganizationCodeField } from './organization-code-field';
import type { OrganizationCodeFormGroup } from './organization-code-form';

/** Answers about a code that no fund has. */
const notFoundStatuses = [404, 300];
const generalScheme = '01';

/**
 * The code of a person's health-insurance fund. Says whose it is, and can find it by the address.
 * `form` is the host's group, with `organizationCodeControls(...)` among its controls.
 *
 *     <quorvane-organization-code [form]="cam" [address]="address" [required]="isRequired()" />
 */
@Component({
  selector: 'quorvane-organization-code',
  imports: [Field, OrganizationCodeField, ReactiveFormsModule, TranslatePipe],
  templateUrl: './organization-code.html',
  styleUrl: './organization-code.scss',
  host: { '(document:submit)': 'lookUpLost($event)' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OrganizationCode implements OnInit {
  readonly form = input.required<OrganizationCodeFormGroup>();
  /** The person's address, with `country`, `city` and `zipcode`. */
  readonly address = input.required<FormGroup>();
  /** The stored code only stands in for one that is not known. */
  readonly iszephdefaultcam = input(false);
  readonly required = input(false);
  readonly submitForm = input(false);

  private readonly funds = inject(SocialSecurityService);
  private readonly errors = inject(ErrorService);
  private readonly loader = inject(LoaderService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly destroyRef = inject(DestroyRef);
  /** The fund of the address, on its way. */
  private search?: Promise<ServiceResult<string>>;
  /** Whoever sends the form before it is known whose code this is waits for the answer. */
  private lookUp: Promise<unknown> = Promise.resolve();
  /** The code whose look-up has failed: nobody knows yet whether a fund has it. */
  private lost = '';
  private readonly again = new Subject<string>();

  /** Only a French address tells the fund. */
  protected readonly hasFrenchAddress = signal(false);
  protected readonly fundName = signal('');
  protected readonly isUnknown = signal(false);
  protected readonly words = readerWords();
  protected readonly picture =
    '<br><br><img src="/assets/icons/membership/organisationNumber02.jpg" alt="" width="320">';

  constructor() {
    effect(() => this.setValidateurs(this.required()));
  }

  ngOnInit(): void {
    const { destroyRef } = this;
    this.followAddress();

    const { number } = this.form().controls;
    const typed = number.valueChanges.pipe(
      startWith(number.value),
      map(stripSpaces),
      distinctUntilChanged(),
    );
    merge(typed, this.again)
      .pipe(
        // An empty field has nothing wrong with it until somebody empties it.
        filter((code, index) => !!code || index > 0),
        switchMap((code, index) => this.getSocialSecurityOrganisationLabel(code, index === 0)),
        takeUntilDestroyed(destroyRef),
      )
      .subscribe();
  }

  /** While it is switched on, the code is that of the address, also after a move. */
  private followAddress(): void {
    const address = this.address();
    const { auto, number } = this.form().controls;
    const frenchPlace = () => {
      const { country, city, zipcode } = address.getRawValue();
      const isKnown = country === AppConstants.COUNTRY_SLUG_FR && city && zipcode;
      return isKnown ? { city, zipcode } : undefined;
    };
    address.valueChanges
      .pipe(startWith(null), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.hasFrenchAddress.set(!!frenchPlace()));

    const switched = auto.valueChanges.pipe(startWith(auto.value));
    // Not with the zip code, whose town comes a moment later.
    const moved = address.events.pipe(
      filter(({ source }) => source === address || source === address.controls['city']),
    );
    merge(switched.pipe(map(() => true)), moved.pipe(map(() => false)))
      .pipe(
        map((isSwitched) => ({ isSwitched, place: auto.value ? frenchPlace() : undefined })),
        distinctUntilChanged(
          ({ place: one }, { place: other }) =>
            one?.city === other?.city && one?.zipcode === other?.zipcode,
        ),
        switchMap(({ isSwitched, place }) => {
          const search = () => this.funds.getCamByLocation(place!.city, place!.zipcode);
          // Whoever has moved is typing on.
          this.search = place && (isSwitched ? this.loader.withLoader(search) : search());
          number.updateValueAndValidity();
          return this.search ?? EMPTY;
        }),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((found) => {
        this.search = undefined;
        if (this.errors.isDone(found)) number.setValue(found.data);
      });
  }

  /** The form waits for it. */
  protected lookUpLost({ target }: Event): void {
    const isOwnForm = (target as Node).contains(this.host);
    if (this.lost && this.required() && isOwnForm) this.again.next(this.lost);
  }

  /** Only whole codes are looked up. A stored one may lack its key, as nobody will type on. */
  private getSocialSecurityOrganisationLabel(
    code: string,
    isFirst: boolean,
  ): Observable<ServiceResult<FundReference | undefined>> {
    const isWhole = code.length === 5 || code.length > 8 || (isFirst && code.length === 8);
    const answer = isWhole ? this.funds.getLabel(code) : undefined;
    this.lookUp = Promise.resolve(answer);
    this.lost = '';
    this.show(code, undefined, !isWhole);
    if (answer) return from(answer).pipe(tap((result) => this.read(code, result)));
    if (isFirst && code.length === 2) this.replaceDefault();
    return EMPTY;
  }

  private read(code: string, result: ServiceResult<FundReference | undefined>): void {
    const fund = result.success ? result.data : undefined;
    const isRefused =
      !result.success && !notFoundStatuses.includes((result.data as HttpErrorResponse).status);
    if (isRefused) {
      this.errors.httpError(result.data);
      this.lost = code;
    }
    this.show(code, fund, !fund && !isRefused);
    if (!fund) this.replaceDefault();
  }

  private replaceDefault(): void {
    if (this.iszephdefaultcam() && this.hasFrenchAddress())
      this.form().controls.auto.setValue(true);
  }

  private show(code: string, fund: FundReference | undefined, isUnknown: boolean): void {
    const { number, label, notfound } = this.form().controls;
    const scheme = fund && !code.startsWith(generalScheme) ? `${fund.regime} - ` : '';
    this.fundName.set(fund ? scheme + fund.libelle : '');
    this.isUnknown.set(isUnknown);
    label.setValue(this.fundName());
    notfound.setValue(isUnknown);
    number.updateValueAndValidity();
  }

  private setValidateurs(isRequired: boolean): void {
    const { number, notfound } = this.form().controls;
    const known = () => {
      if (this.lost) return failure('lookUpFailed');
      return notfound.value ? failure('organizationNotFound') : null;
    };
    number.setValidators([
      Validators.maxLength(12),
      ...(isRequired ? [known, Validators.required] : []),
    ]);
    number.setAsyncValidators(() =>
      isRequired || this.search
        ? Promise.all([this.search, isRequired && this.lookUp]).then(() => null)
        : of(null),
    );
    number.updateValueAndValidity();
  }
}
