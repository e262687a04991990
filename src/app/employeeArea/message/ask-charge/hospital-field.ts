/*
 * Fills a form control that belongs to the host with an establishment's number. The user types it
 * there directly, or searches by postcode or town: one hit is taken at once, and otherwise a
 * dialog shows the list. Both ways of finding end in setHospital, which remembers the
 * establishment and writes its number to the control. The remembered one counts only as long as
 * the control still holds that number.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type ElementRef,
  Injector,
  afterNextRender,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import {
  type FormControl,
  NonNullableFormBuilder,
  ReactiveFormsModule,
  type ValidatorFn,
} from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { DialogService } from '@app/ui/dialog/dialog-service';
import { Field } from '@app/ui/field/field';
import { makeZipcodeValidator } from '@app/ui/validators/make-zipcode-validator';
import { type Hospital, RequestService } from '../request-service';
import { HospitalList } from './hospital-list';

const zipcodeRule = makeZipcodeValidator();
/** The town may be enough, after a postcode was typed and erased too. */
const optionalZipcodeRule: ValidatorFn = (control) => (control.value ? zipcodeRule(control) : null);

/** An establishment by its registration number, typed or found by postcode or town. */
@Component({
  selector: 'quorvane-hospital-field',
  imports: [Field, ReactiveFormsModule, TranslatePipe],
  templateUrl: './hospital-field.html',
  styles: `
    :host {
      display: block;
      margin-bottom: 20px;
    }

    .search {
      margin-top: 12px;
    }

    .search .field-error {
      margin-bottom: 12px;
    }

    .notice {
      outline: none;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HospitalField {
  /**
   * Owned by the host. This component writes to it when an establishment is chosen, and replaces
   * whatever was typed.
   */
  readonly control = input.required<FormControl<string>>();
  /** The number was accepted: there is nothing left to search. */
  readonly closed = input(false);

  private readonly requests = inject(RequestService);
  private readonly errors = inject(ErrorService);
  private readonly loader = inject(LoaderService);
  private readonly dialogs = inject(DialogService);
  private readonly translate = inject(TranslateService);
  private readonly page = inject(DestroyRef);
  private readonly injector = inject(Injector);
  /**
   * Undefined while the template does not show this element, hence the optional call where it is
   * focused.
   */
  private readonly found = viewChild<ElementRef<HTMLElement>>('found');

  protected readonly hospitalList = signal<Hospital[]>([]);
  protected readonly isSearching = signal(false);
  protected readonly hasSearchError = signal(false);
  private readonly chosen = signal<Hospital | undefined>(undefined);

  protected readonly search = inject(NonNullableFormBuilder).group({
    zipcode: [null as string | null, optionalZipcodeRule],
    city: null as string | null,
  });

  /** The establishment found, while the field still holds its number. */
  protected currentHospital(): Hospital | undefined {
    // Comparing at each call spares any reset: typing another number hides the establishment, and
    // typing the old one again brings it back. This is a plain method because the control's value
    // is not a signal, so a computed would miss the typing.
    const hospital = this.chosen();
    return hospital?.numeroFiness === this.control().value ? hospital : undefined;
  }

  protected toggleSearch(): void {
    this.isSearching.update((isOpen) => !isOpen);
  }

  protected async searchFinessNumber(event: Event): Promise<void> {
    // Enter would send the request around this search.
    event.preventDefault();
    // Phone keyboards leave a blank behind a word.
    const typed = this.search.getRawValue();
    // The cleaned values are written back, so that the rules below judge, and the user sees, the
    // same text that is searched for. A town of blanks alone becomes an empty text.
    this.search.setValue({
      zipcode: typed.zipcode && stripSpaces(typed.zipcode),
      city: typed.city?.trim() ?? null,
    });
    const { zipcode, city } = this.search.getRawValue();
    this.search.markAllAsTouched();
    // Two empty fields are an error although each is valid by itself. A valid postcode without a
    // town passes, and so does a town without a postcode.
    this.hasSearchError.set(this.search.invalid || !(zipcode || city));
    if (this.hasSearchError()) return;

    // Emptied before the call, so that a search that fails does not leave the results of the one
    // before.
    this.hospitalList.set([]);
    const result = await this.loader.withLoader(() => this.requests.getHospitalList(zipcode, city));
    // The component may have been destroyed during the wait. In that case neither an error nor a
    // dialog may appear, and the control stays untouched.
    if (this.page.destroyed || !this.errors.isDone(result)) return;
    const { context, hopitaux = [] } = result.data;
    // Status 00 fills the list, and 01 goes on with an empty one, so the dialog opens and says
    // that there is no result. Any other status ends the search here.
    if (context.status === '00') this.hospitalList.set(hopitaux);
    else if (context.status !== '01') return;
    if (this.hospitalList().length === 1) this.setHospital(hopitaux[0]);
    else await this.chooseFromList();
  }

  protected async chooseFromList(): Promise<void> {
    const hospital = await this.dialogs.open(HospitalList, {
      heading: this.translate.instant('Liste des établissements'),
      button: 'close',
      inputs: { hospitals: this.hospitalList() },
    });
    // Leaving the dialog without a choice keeps the control and the remembered establishment as
    // they were.
    if (hospital) this.setHospital(hospital);
  }

  private setHospital(hospital: Hospital): void {
    this.chosen.set(hospital);
    this.control().setValue(hospital.numeroFiness);
    // The search that had the focus is gone.
    const focus = () => this.found()?.nativeElement.focus();
    // The element to focus exists only after the next render. The injector is passed explicitly
    // because this code runs after an await, outside any injection context.
    afterNextRender({ read: focus }, { injector: this.injector });
  }
}
