/*
 * Drives the screen where an employee, or HR for them, picks the family to cover and a product.
 * The form's raw value is mirrored in a signal, from which the reasons offered, the priced family
 * and the state of the prices are derived; a change of priced family loads new offers. Effects
 * carry results back into the form: which questions apply, and which product stays selected.
 * Family and offers both wait for the reasons, so a failed load of those holds back the rest.
 * Saving then takes one of two ways, the plan or the exemption, and goOn follows the same split.
 */
import {
  ChangeDetectionStrategy,
  Component,
  computed,
  effect,
  inject,
  input,
  untracked,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { type ContractProduct, ContractService } from '@app/core/reference/contract-service';
import { isValue } from '@app/core/reference/values';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { compositions } from '@app/records/enrolment/family-compositions';
import { MembershipAreaService } from '@app/records/enrolment/membership-area-service';
import { MembershipAuthentificationService } from '@app/records/enrolment/membership-authentification-service';
import { exemptionInformation } from '@app/records/enrolment/membership-steps';
import { DispenseService } from '@app/records/exemption/dispense-service';
import { Field } from '@app/ui/field/field';
import { shownAnswers } from '@app/ui/forms/ask';
import { SendForm } from '@app/ui/forms/send-form';
import { ListState } from '@app/ui/list-state/list-state';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { Page } from '@app/ui/page/page';
import { RichText } from '@app/ui/rich-text/rich-text';
import { enrolmentStep } from '../../step/enrolment-step';
import { readerWords } from '../../step/reader-words';
import { saveTyped } from '../../step/save-typed';
import { ContractOffers } from './contract-offers';
import { FamilyMembers } from './family-members';
import { type FamilyOffers, FamilyPlanService } from './family-plan-service';
import { askFamily, isWholeFamily, planFields, pricedFamily } from './plan-fields';
import { WelcomeBooklet } from './welcome-booklet';

interface MonthlyDebitInfos {
  show: boolean;
  title: string;
  /** HTML */
  message: string;
}

/** First step: the plan, and the family it covers. */
@Component({
  selector: 'quorvane-step-mutuelle',
  imports: [
    ContractOffers,
    FamilyMembers,
    Field,
    ListState,
    Page,
    ReactiveFormsModule,
    RichText,
    SendForm,
    TranslatePipe,
    WelcomeBooklet,
  ],
  providers: [FamilyPlanService],
  templateUrl: './step-mutuelle.html',
  styleUrl: './step-mutuelle.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepMutuelle {
  /** The employee whom an HR manager enrols. */
  readonly adherentLogin = input<string>();

  private readonly plan = inject(FamilyPlanService);
  private readonly dispenses = inject(DispenseService);
  private readonly contracts = inject(ContractService);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly authentification = inject(MembershipAuthentificationService);
  private readonly errors = inject(ErrorService);
  private readonly router = inject(Router);
  private readonly brandCode = inject(PlatformService).brandCode();

  /**
   * The fields build on one another in this order: the enrolment comes from the step, the form
   * from the enrolment and the value from the form. Moving one above its source would read
   * undefined.
   */
  protected readonly step = enrolmentStep(this.adherentLogin);
  protected readonly words = readerWords();
  /** As the step was opened: the route waits for it. */
  private readonly enrolment = this.step.enrolment()!;
  protected readonly user = this.enrolment.user;
  protected readonly form = planFields(this.enrolment);
  /**
   * Values set by code through setValue or patchValue leave a control pristine, so preselecting a
   * product does not by itself make the page ask before it is left.
   */
  readonly canDeactivate = askBeforeUnload(() => this.form.dirty);
  /**
   * The raw value is taken because valueChanges leaves out disabled controls. The initial value is
   * needed as well, since valueChanges emits nothing on subscription.
   */
  protected readonly value = toSignal(
    this.form.valueChanges.pipe(map(() => this.form.getRawValue())),
    { initialValue: this.form.getRawValue() },
  );
  protected readonly compositions = Object.entries(compositions).map(([value, { hrLabel }]) => ({
    value,
    label: this.step.isHr ? hrLabel : `membership.stepMutuelle.familyComposition.${value}`,
  }));
  protected readonly hiddenPrices = inject(MembershipAreaService).hasHiddenPrices(
    this.user.contract.idHierarchy,
  );
  protected readonly monthlyDebitInfos = readInfos(
    inject(LocalStorageService).getData('monthlyDebitInfos'),
  );

  protected readonly company = screenLoad(
    () => this.enrolment,
    ({ idHierarchie, niveau }) => this.contracts.getNomEntreprise(idHierarchie, niveau),
    { spinner: false },
  );
  /** Why a family may enrol, as the company sees it. Nothing is asked before they are there. */
  protected readonly reasons = screenLoad(
    () => this.enrolment.idHierarchie,
    async (company) => {
      const result = await this.hierarchies.getAttestationReasonsByFamilySituation(
        company,
        this.brandCode,
      );
      // A success without data becomes a failure, because everything downstream takes a truthy
      // answer to mean that the reasons are there.
      return result.success && !result.data ? { success: false } : result;
    },
  );
  /** Only employees who enrol by themselves may ask for it. */
  private readonly dispense = screenLoad(
    () => (!this.step.isHr && this.reasons.answer() ? this.enrolment : undefined),
    ({ idHierarchie, niveau }) => this.dispenses.getDispense(idHierarchie, niveau),
  );

  /**
   * HR never loads the exemption, so only the reasons count there. For an employee a failed
   * exemption load does not block the screen: only the loading state does, and hasDispense is then
   * false.
   */
  protected readonly isReady = computed(
    () => !!this.reasons.answer() && (this.step.isHr || this.dispense.state() !== 'loading'),
  );
  protected readonly hasDispense = computed(() => this.dispense.answer()?.hasDispense === true);
  protected readonly dispenseIsActive = computed(() => this.value().dispenseIsActive);
  protected readonly motifs = computed(() => {
    const { familyComposition } = this.value();
    // While no composition is chosen this is an empty string, which the next line turns into an
    // empty list.
    const motifs =
      familyComposition && this.reasons.answer()?.[compositions[familyComposition].name];
    // The filter makes a new array, so sorting leaves the loaded answer in its own order. Ids are
    // compared as numbers: "9" comes before "10", where text order would reverse them.
    return (motifs || []).filter(isValue).sort((one, other) => Number(one.id) - Number(other.id));
  });

  /**
   * Each change of the form builds a new object, even when only the product changed. Comparing by
   * content keeps the former object, so prices are not asked for again and isUpToDate can compare
   * by identity.
   */
  private readonly family = computed(
    () => (this.reasons.answer() ? pricedFamily(this.value()) : undefined),
    { equal: (one, other) => JSON.stringify(one) === JSON.stringify(other) },
  );
  /**
   * The reasons are present whenever there is a family, as the family stays undefined until they
   * have arrived.
   */
  protected readonly offers = screenLoad(
    this.family,
    (family) => this.plan.getOffers(this.user, family, this.reasons.answer()!),
    { spinner: false },
  );
  /** What is on the screen was asked for the family on the screen. */
  private readonly isUpToDate = computed(() => {
    const answer = this.offers.answer();
    // Compares identity, not content, so the offers have to carry the very family object that
    // getOffers was given.
    return !!answer && answer.family === this.family();
  });

  /** In place of prices that would be those of another family. */
  protected readonly pending = computed(() => {
    // Missing birth dates are named first, since no load would settle them. An empty text means
    // that the prices shown belong to this family.
    if (!isWholeFamily(this.value())) return 'membership.stepMutuelle.contrat.priceLater';
    return this.isUpToDate() ? '' : 'Chargement...';
  });
  /** Somebody whose birth date is missing is led to it; nobody goes on with a price not seen yet. */
  protected readonly canGoOn = computed(() => {
    // With a child's date still empty the family is not whole, so nothing is awaited and offers
    // with products let the person go on. Once every date is filled, the offers of the former
    // family no longer do. The exemption needs no offers at all.
    const isAwaited = isWholeFamily(this.value()) && !this.isUpToDate();
    return this.dispenseIsActive() || (!!this.offers.answer()?.products.length && !isAwaited);
  });

  constructor() {
    effect(() => {
      const isOn = this.hasDispense() && this.user.isDispense;
      if (isOn) untracked(() => this.changeDispense(true));
    });
    effect(() => {
      const motifs = this.motifs();
      // Read only to depend on the form: askFamily looks at the controls inside untracked, where
      // reads are not followed.
      this.value();
      if (this.reasons.answer()) untracked(() => askFamily(this.form, motifs));
    });
    effect(() => {
      const answer = this.offers.answer();
      if (answer) untracked(() => this.keepChoice(answer));
    });
  }

  protected changeDispense(isOn: boolean): void {
    // Composition and product are emptied whether the exemption is switched on or off. Without a
    // composition there are no motifs, so askFamily then clears the selected reason too.
    this.form.patchValue({ dispenseIsActive: isOn, familyComposition: '', idProduit: '' });
  }

  protected readonly validate = () => saveTyped(this.form, () => this.save());

  private async save(): Promise<boolean> {
    const login = this.step.login();
    if (!this.dispenseIsActive()) {
      const value = shownAnswers(this.form);
      // Relies on the chosen id being among the current offers. At each answer keepChoice leaves
      // either an offered id or an empty one.
      const product = this.offers.answer()!.products.find(hasId(value.idProduit))!;
      const result = await this.plan.save(login, value, product, this.reasons.answer()!);
      return this.errors.isDone(result);
    }
    const result = await this.dispenses.saveStepMutuelle(login);
    // A refused exemption is explained from the data of the result, not through the error service
    // as for a plan.
    if (!result.success) this.authentification.explainRefusal(result.data);
    return result.success;
  }

  protected goOn(): void {
    if (this.dispenseIsActive()) void this.router.navigateByUrl(exemptionInformation);
    else void this.step.open(2);
  }

  /** The person's own choice while it is offered, else the product that the record names. */
  private keepChoice({ products }: FamilyOffers): void {
    const { idProduit } = this.form.controls;
    // With B and C offered, a form that holds C is left alone. One that holds A takes B if the
    // record names B, and is emptied if the record names neither, so that the required rule asks
    // for a choice.
    if (products.some(hasId(idProduit.value))) return;
    const recorded = products.find(hasId(this.user.contract.contractId));
    idProduit.setValue(recorded?.idProduit ?? '');
  }
}

const hasId =
  (id: ContractProduct['idProduit']) =>
  ({ idProduit }: ContractProduct) =>
    idProduit === id;

function readInfos(stored: string): MonthlyDebitInfos | undefined {
  // Nothing stored, or infos whose show is false, gives undefined. Other text must be valid JSON,
  // as it is parsed while the component is being built.
  const infos = stored ? (JSON.parse(stored) as MonthlyDebitInfos) : undefined;
  return infos?.show ? infos : undefined;
}
