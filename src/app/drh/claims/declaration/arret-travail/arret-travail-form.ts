/*
 * Collects what a claim needs about a stoppage: its day, the return to work, the insured product
 * and the periods of continued salary. The form's value becomes a signal, from which the days,
 * their bounds and their error keys are computed. A change of employee or stop day starts a lookup
 * in ExistingClaim, and the product chosen in the hierarchy decides whether salary periods are
 * asked for. On sending, validateForm repeats the lookup and calls onSubmit only with a product
 * and without a claim for that day.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { isoDay, pickedDay } from '@app/core/reference/dates';
import { HierarchySelect } from '@app/drh/hierarchy/hierarchy-select';
import type { HierarchyNode } from '@app/records/company/drh-hierarchy';
import { DateField } from '@app/ui/date-field/date-field';
import { Field } from '@app/ui/field/field';
import { dayOf } from '@app/ui/filters/period';
import { ask } from '@app/ui/forms/ask';
import { SendForm } from '@app/ui/forms/send-form';
import type { ArretTravailValues, CollaborateurValues } from '../declaration-sinistre';
import { ExistingClaim } from '../existing-claim';
import {
  arretTravailFields,
  mostPeriods,
  periodFields,
  readArretTravail,
} from './arret-travail-fields';
import { DayBound } from './day-bound';
import { PeriodeMaintien } from './periode-maintien';
import { firmOf, productOf, wayToProduct } from './stoppage-entity';

const lastReturnDay = '2099-12-31';
const causes = [
  { value: 'MAL', label: 'drh.sinisterDeclaration.origineArret.MALADIE' },
  { value: 'AT', label: 'drh.sinisterDeclaration.origineArret.ACCIDENT_TRAVAIL' },
  { value: 'VP', label: 'drh.sinisterDeclaration.origineArret.ACCIDENT_VIE_PRIVEE' },
  { value: 'MAT', label: 'drh.sinisterDeclaration.origineArret.MATERNITE' },
  { value: 'PAT', label: 'drh.sinisterDeclaration.origineArret.PATERNITE' },
  { value: 'HOS', label: 'drh.sinisterDeclaration.origineArret.HOSPITALISATION' },
];
const returns = [
  { value: 'PARTIEL', label: 'drh.sinisterDeclaration.reprise.PARTIEL' },
  { value: 'COMPLET', label: 'drh.sinisterDeclaration.reprise.COMPLET' },
  { value: 'NON_REPRIS', label: 'drh.sinisterDeclaration.reprise.NON_REPRIS' },
];

/** When and why the work stopped, and what the employee is insured by. */
@Component({
  selector: 'quorvane-arret-travail-form',
  imports: [
    DateField,
    DayBound,
    Field,
    HierarchySelect,
    PeriodeMaintien,
    ReactiveFormsModule,
    SendForm,
    TranslatePipe,
  ],
  templateUrl: './arret-travail-form.html',
  styleUrls: ['../step-form.scss', './arret-travail-form.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ArretTravailForm {
  readonly collaborateur = input<CollaborateurValues>();
  /** First day of the employee's plan (YYYY-MM-DD), when the work stopped before it. */
  readonly dateDebutContrat = input('');
  readonly onSubmit = input.required<(values: ArretTravailValues) => Promise<unknown>>();
  readonly goBack = output();

  private readonly claim = inject(ExistingClaim);
  /**
   * Read as ElementRef, because the constructor needs the element itself to focus, even if a
   * component stands at "stop".
   */
  private readonly stopField = viewChild<string, ElementRef<HTMLElement>>('stop', {
    read: ElementRef,
  });

  protected readonly originesArretDisponibles = causes;
  protected readonly typesRepriseDisponibles = returns;
  protected readonly mostPeriods = mostPeriods;

  protected readonly form = arretTravailFields();
  /**
   * valueChanges is silent until something changes, so the initial value serves the computed days
   * before that.
   */
  private readonly value = toSignal(this.form.valueChanges, { initialValue: this.form.value });
  protected readonly stopDay = computed(() => dayOf(this.value().dateArretTravail) ?? '');
  private readonly returnDay = computed(() => dayOf(this.value().dateReprise) ?? '');

  /**
   * Taken once, when the form is created.
   */
  protected readonly today = isoDay(pickedDay(new Date()));
  protected readonly lastReturnDay = lastReturnDay;
  /**
   * The work cannot stop after the return nor in the future, so the earlier day is the bound. With
   * today at 2026-03-10, a return on 2026-03-05 gives 2026-03-05, while one on 2026-04-01, or
   * none, gives today.
   */
  protected readonly lastStopDay = computed(() => {
    const day = this.returnDay();
    return day && day < this.today ? day : this.today;
  });
  /** Why the day is refused; the field itself says when there is none. */
  protected readonly stopError = computed(() => {
    // YYYY-MM-DD days sort as text in the order of time. Without an entry date the comparison is
    // with '', which no day precedes, so nothing is too early. Where both reasons hold, "entree"
    // wins; an empty day leaves no reason.
    const day = this.stopDay();
    const isTooEarly = day < (this.collaborateur()?.dateEntreeEntreprise ?? '');
    const reason = day && (isTooEarly ? 'entree' : day > this.lastStopDay() && 'fin');
    return reason ? `drh.sinisterDeclaration.arretTravail.date.error.${reason}` : '';
  });
  protected readonly returnError = computed(() => {
    const day = this.returnDay();
    // Without a day the plain key remains; a return before the stop day ends in ".superior", any
    // other in ".inferior".
    const reason = !day ? '' : day < this.stopDay() ? '.superior' : '.inferior';
    return `drh.sinisterDeclaration.arretTravail.repriseDate.error${reason}`;
  });

  private readonly way = signal<HierarchyNode[]>([]);
  protected readonly produit = computed(() => productOf(this.way()));

  /** A claim for another day is told, but closes nothing. */
  protected readonly existingClaim = computed(() => {
    const claim = this.claim.found();
    return claim?.day === this.stopDay() ? claim : undefined;
  });
  /**
   * Both parts are signals of their own, and stopDay is a string: a change in another field leaves
   * it equal, and no new lookup starts.
   */
  private readonly stoppage = computed(() => ({
    employee: this.collaborateur(),
    day: this.stopDay(),
  }));

  /**
   * Inside untracked, signals read by lookUp do not become triggers of the effect; only a new
   * stoppage starts it again.
   */
  constructor() {
    effect(() => {
      const stoppage = this.stoppage();
      void untracked(() => this.claim.lookUp(stoppage));
    });
    // On a phone the reason would stand out of sight.
    effect(() => {
      if (this.dateDebutContrat()) untracked(this.stopField)?.nativeElement.focus();
    });
  }

  protected onSelectionNiveauHierarchique(levels: HierarchyNode[]): void {
    // The way has to be updated first, since produit is computed from it. Levels that are the
    // beginning of the former way keep its product; a different branch without a product empties
    // the way.
    this.way.update((way) => wayToProduct(way, levels));
    const produit = this.produit();
    // Only with such a deductible does it count what the firm went on paying.
    const isAsked = produit?.typeFranchise === 'R';
    // While no product is known, the periods stay as they are.
    if (produit) ask(this.form.controls.renseignementsMaintienSalaire, isAsked);
  }

  protected ajouterRenseignements(): void {
    this.form.controls.renseignementsMaintienSalaire.push(periodFields());
  }

  protected retirerRenseignements(): void {
    // A negative index counts from the end, so the last period goes.
    this.form.controls.renseignementsMaintienSalaire.removeAt(-1);
  }

  /** A press may be quicker than the first answer. A failure stands in nobody's way. */
  protected readonly validateForm = async (): Promise<unknown> => {
    const produit = this.produit();
    // Waited for, so that existingClaim below judges the answer for the day now in the form.
    // Without a product, or with a claim for that day, onSubmit is not called and the result is
    // false.
    await this.claim.lookUp(this.stoppage());
    if (!produit || this.existingClaim()) return false;
    return this.onSubmit()({ ...firmOf(this.way()), produit, ...readArretTravail(this.form) });
  };
}
