import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  computed,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type AbstractControl, FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { AddressService } from '@app/core/address/address-service';
import { countryList } from '@app/core/address/country-list';
import { ErrorService } from '@app/core/popup/error-service';
import { pickedDay } from '@app/core/reference/dates';
import { failure } from '@app/core/reference/failure';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { Birthdate } from '@app/ui/birthdate/birthdate';
import { DateField } from '@app/ui/date-field/date-field';
import { Field } from '@app/ui/field/field';
import { SelectAll } from '@app/ui/forms/select-all';
import { SendForm } from '@app/ui/forms/send-form';
import { SocialSecurityNumberField } from '@app/ui/forms/social-security-number-field';
import { InfoBulle } from '@app/ui/info-bulle/info-bulle';
import { focusInView } from '@app/ui/page/focus-in-view';
import type { CollaborateurValues, Scenario } from '../declaration-sinistre';
import { DeclarationSinistreService } from '../declaration-sinistre-service';
import {
  collaborateurFields,
  fillCollaborateur,
  isAbroad,
  isSomebodyElse,
  readCollaborateur,
} from './collaborateur-fields';

const isWhole = (number: string) => stripSpaces(number).length >= 13;

/** Whom the claim is about: found by the social-security number, or else typed in. */
@Component({
  selector: 'quorvane-collaborateur-form',
  imports: [
    Birthdate,
    DateField,
    Field,
    InfoBulle,
    ReactiveFormsModule,
    SelectAll,
    SendForm,
    SocialSecurityNumberField,
    TranslatePipe,
  ],
  templateUrl: './collaborateur-form.html',
  styleUrls: ['../step-form.scss', './collaborateur-form.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CollaborateurForm {
  readonly onSubmit = input.required<(values: CollaborateurValues) => Promise<unknown>>();
  readonly goBack = output();

  private readonly service = inject(DeclarationSinistreService);
  private readonly addresses = inject(AddressService);
  private readonly errors = inject(ErrorService);

  protected readonly rechercheSalarieForm = new FormGroup({
    rechercheSalarie: new FormControl('', {
      nonNullable: true,
      validators: ({ value }) => (isWhole(value) ? null : failure('minlength')),
    }),
  });
  protected readonly form = collaborateurFields();
  protected readonly scenario = signal<Scenario>('NONE');
  private readonly search = viewChild.required<SendForm>('search');
  private isCorrecting = false;
  private readonly searchButton = viewChild.required<ElementRef<HTMLElement>>('searchButton');
  private readonly number = toSignal(
    this.rechercheSalarieForm.controls.rechercheSalarie.valueChanges,
    { initialValue: '' },
  );
  /** What the fields below answer; empty when somebody chose to type the person in. */
  private readonly answered = signal('');
  protected readonly isAnswered = computed(() => stripSpaces(this.number()) === this.answered());
  /** Whom the claim is about. It changes with somebody else alone, and the later steps begin anew. */
  readonly person = signal({});
  private former?: CollaborateurValues;

  protected readonly listePays = countryList();
  /** Of the postcode, once they are known. */
  protected readonly villes = signal<string[] | undefined>(undefined);
  protected readonly dateMaximale = pickedDay(new Date());
  protected readonly situationsFamiliales = ['C', 'M', 'P', 'S', 'U', 'V', 'K'];
  protected readonly nombresEnfants = Array.from({ length: 10 }, (_, number) => number);

  protected readonly rechercherSalarie = async (): Promise<boolean> => {
    const { rechercheSalarie } = this.rechercheSalarieForm.getRawValue();
    const former = stripSpaces(this.form.controls.matricule.value);
    const isOther = stripSpaces(rechercheSalarie) !== former;
    // A search that fails takes nothing away, but leaves nobody standing as found by another's number.
    if (isOther && this.scenario() === 'FOUND') this.scenario.set('NONE');
    const result = await this.service.getSituationFraisDeSante(rechercheSalarie);
    // Whoever has pressed on before the spinner came types the person in, and has emptied the number.
    if (!this.number()) return false;
    if (!this.errors.isDone(result)) return false;
    // Whoever is being typed in may have no number yet.
    if (isOther && (result.data || (former && !this.isCorrecting))) this.beginAnew();
    else if (isOther) this.form.controls.matricule.reset();
    this.answered.set(stripSpaces(rechercheSalarie));
    this.scenario.set(result.data ? 'FOUND' : 'NOTFOUND');
    if (result.data) {
      // The field is closed: an answer without the number would leave it empty for good.
      this.form.controls.matricule.setValue(rechercheSalarie);
      fillCollaborateur(this.form, result.data);
      void this.chargerListeVilles();
    }
    return true;
  };

  /** Whoever types the person in needs no number to search for, nor to read that it is too short. */
  protected completionFormulaire(): void {
    this.rechercheSalarieForm.reset();
    this.answered.set('');
    this.beginAnew();
    this.form.controls.nombreEnfantsEnCharge.setValue(0);
    this.scenario.set('NOTFOUND');
  }

  /** Nobody is declared under another's number: it is looked up first. */
  protected readonly isAboutNumber = (): boolean => {
    if (this.isAnswered()) return true;
    focusInView(this.searchButton().nativeElement);
    // Somebody typed in stays, unless the number turns out to be a known employee's, and is asked for theirs.
    this.isCorrecting = this.scenario() === 'NOTFOUND';
    void this.search()
      .send()
      .finally(() => (this.isCorrecting = false));
    return false;
  };

  protected readonly validateCollaborateurForm = () => {
    const values = readCollaborateur(this.form, this.scenario());
    if (this.former && isSomebodyElse(this.former, values)) this.person.set({});
    this.former = values;
    return this.onSubmit()(values);
  };

  /** Part of a number finds nobody. */
  protected checkSocialSecurityNumberValidity(): void {
    const { rechercheSalarie } = this.rechercheSalarieForm.controls;
    if (!isWhole(rechercheSalarie.value)) rechercheSalarie.setValue('');
  }

  protected isAbroad(): boolean {
    return isAbroad(this.form);
  }

  protected isRefused({ touched, invalid }: AbstractControl): boolean {
    return touched && invalid;
  }

  /** The city belonged to the former postcode. */
  protected onCodePostal(): void {
    if (!this.isAbroad()) this.form.controls.ville.setValue('');
    void this.chargerListeVilles();
  }

  protected async chargerListeVilles(): Promise<void> {
    if (this.isAbroad()) return;
    const { codePostal, ville } = this.form.controls;
    const zip = codePostal.value;
    this.villes.set(undefined);
    if (zip.length < 5) return ville.setValue('');
    const cities = await this.addresses.getCities(zip);
    if (this.isAbroad() || codePostal.value !== zip || !this.errors.isDone(cities)) return;
    const villes = cities.data.map(({ city }) => city);
    this.villes.set(villes);
    if (villes.length === 1) ville.setValue(villes[0]);
    else if (!villes.includes(ville.value)) ville.setValue('');
  }

  private beginAnew(): void {
    this.form.reset();
    this.villes.set(undefined);
    this.person.set({});
  }
}
