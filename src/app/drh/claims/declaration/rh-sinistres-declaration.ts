import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { mayHaveArrived } from '@app/core/http/may-have-arrived';
import { ErrorService } from '@app/core/popup/error-service';
import { PrevoyanceService, type RegimePrevoyance } from '@app/records/company/prevoyance-service';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { bringIntoView } from '@app/ui/page/bring-into-view';
import { Page } from '@app/ui/page/page';
import { Steps } from '@app/ui/steps/steps';
import { ArretTravailForm } from './arret-travail/arret-travail-form';
import { CollaborateurForm } from './collaborateur/collaborateur-form';
import { ConfirmationForm } from './confirmation/confirmation-form';
import {
  type ArretTravailValues,
  type CollaborateurValues,
  type DeclarationSinistre,
  FormSteps,
  type SalairesValues,
  type SocieteValues,
} from './declaration-sinistre';
import { DeclarationSinistreService } from './declaration-sinistre-service';
import { ExistingClaim } from './existing-claim';
import { SalairesForm } from './salaires/salaires-form';
import { SocieteForm } from './societe/societe-form';

const labels = [
  'drh.sinisterDeclaration.step1',
  'drh.sinisterDeclaration.step2',
  'drh.sinisterDeclaration.step3',
  'drh.sinisterDeclaration.step4',
  'drh.sinisterDeclaration.step5',
];

interface Sending {
  declaration: DeclarationSinistre;
  files: readonly RequestAttachment[];
}

const isSame = (one: Sending, other: Sending) =>
  one.files === other.files &&
  JSON.stringify(one.declaration) === JSON.stringify(other.declaration);

/**
 * `/mon-espace-drh/declaration-de-sinistre`: declares that an employee has fallen ill or died.
 *
 * All steps are there from the start and only one shows, so that going back and forth loses nothing.
 * Each hands its values over once they are right, and the last one sends them all.
 */
@Component({
  selector: 'quorvane-rh-sinistres-declaration',
  imports: [
    ArretTravailForm,
    CollaborateurForm,
    ConfirmationForm,
    Page,
    RouterLink,
    SalairesForm,
    SocieteForm,
    Steps,
    TranslatePipe,
  ],
  providers: [ExistingClaim],
  templateUrl: './rh-sinistres-declaration.html',
  styleUrl: './rh-sinistres-declaration.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhSinistresDeclaration {
  private readonly service = inject(DeclarationSinistreService);
  private readonly claim = inject(ExistingClaim);
  private readonly prevoyance = inject(PrevoyanceService);
  private readonly errors = inject(ErrorService);
  private readonly translate = inject(TranslateService);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly stage = viewChild.required<ElementRef<HTMLElement>>('stage');
  private readonly injector = inject(Injector);

  protected readonly FormSteps = FormSteps;
  protected readonly step = signal<number>(FormSteps.SOCIETE);
  /** The trail leads back alone: each step is left through its own button. */
  protected readonly trail = computed(() =>
    labels.map((label, index) => ({ label, isLocked: index + 1 > this.step() })),
  );

  /** The instant at which this declaration was begun. The next one has new steps after the first. */
  protected readonly begun = signal(new Date().toISOString());
  private readonly societe = signal<SocieteValues | undefined>(undefined);
  protected readonly collaborateur = signal<CollaborateurValues | undefined>(undefined);
  protected readonly arretTravail = signal<ArretTravailValues | undefined>(undefined);
  private regime: RegimePrevoyance | null = null;
  /** First day of the employee's plan (YYYY-MM-DD), when the work stopped before it. */
  protected readonly dateDebutContrat = signal('');
  private readonly isSent = signal(false);
  /** What was sent without an answer, by the employee's number. The next try finds out whether it has arrived. */
  private readonly unanswered = new Map<string, Sending>();

  constructor() {
    askBeforeUnload(() => !this.canDeactivate());
  }

  /** Whether nothing would be lost. */
  canDeactivate(): boolean {
    return this.isSent();
  }

  protected goToStep(step: number): void {
    this.step.set(step);
    const showStep = () => {
      this.stage().nativeElement.focus({ preventScroll: true });
      bringIntoView(this.element);
    };
    afterNextRender({ read: showStep }, { injector: this.injector });
  }

  protected readonly validateSocieteForm = async (values: SocieteValues): Promise<void> => {
    this.societe.set(values);
    this.goToStep(FormSteps.COLLABORATEUR);
  };

  protected readonly validateCollaborateurForm = async (
    values: CollaborateurValues,
  ): Promise<void> => {
    this.collaborateur.set(values);
    this.dateDebutContrat.set('');
    this.goToStep(FormSteps.ARRET_TRAVAIL);
  };

  /** Goes on when the employee's plan covers the day. HR looks after unknown employees by hand. */
  protected readonly validateArretTravailForm = async (
    values: ArretTravailValues,
  ): Promise<boolean> => {
    this.arretTravail.set(values);
    this.regime = null;
    this.dateDebutContrat.set('');
    const employee = this.collaborateur();
    if (employee?.scenario === 'FOUND' && !(await this.isCovered(employee, values))) return false;
    this.goToStep(FormSteps.SALAIRES);
    return true;
  };

  protected readonly declarerSinistre = async (
    values: SalairesValues,
    files: readonly RequestAttachment[],
  ): Promise<boolean> => {
    const [societe, employee, leave] = [this.societe(), this.collaborateur(), this.arretTravail()];
    if (!societe || !employee || !leave) return false;
    const { regime, unanswered } = this;
    const dateDeclarationSinistre = this.begun();
    const declaration = {
      ...societe,
      ...employee,
      ...leave,
      ...values,
      regime,
      dateDeclarationSinistre,
    };

    const earlier = unanswered.get(employee.matricule);
    if (earlier) {
      const { matricule, dateArretTravail: day } = earlier.declaration;
      const existing = await this.service.verifierExistenceSinistre(matricule, day);
      const notSent = this.translate.instant('drh.sinisterDeclaration.notSent') as string;
      if (!this.errors.isDone(existing, notSent)) return false;
      unanswered.delete(matricule);
      if (existing.data) {
        if (isSame(earlier, { declaration, files })) return this.confirm();
        // What was corrected since has not arrived. This step names the claim that has.
        this.claim.show({ employee, day }, existing.data);
        this.goToStep(FormSteps.ARRET_TRAVAIL);
        return false;
      }
    }

    const result = await this.service.declarerSinistre(declaration, files);
    if (this.errors.isDone(result)) return this.confirm();
    // Nobody finds a claim for somebody who was typed in by hand.
    if (employee.scenario === 'FOUND' && mayHaveArrived(result)) {
      unanswered.set(employee.matricule, { declaration, files });
    }
    return false;
  };

  /** Another claim of the same company. */
  protected declarerNouveauSinistre(): void {
    this.begun.set(new Date().toISOString());
    this.isSent.set(false);
    this.goToStep(FormSteps.SOCIETE);
  }

  private confirm(): true {
    this.isSent.set(true);
    this.goToStep(FormSteps.VALIDATION);
    return true;
  }

  private async isCovered(
    { matricule }: CollaborateurValues,
    { produit, dateArretTravail }: ArretTravailValues,
  ): Promise<boolean> {
    const result = await this.prevoyance.getRegimePrevoyance(
      'NON',
      matricule,
      produit.idProduit,
      dateArretTravail,
    );
    if (!this.errors.isDone(result)) return false;
    const regime = result.data;
    if (!regime) {
      this.errors.httpError();
      return false;
    }
    this.regime = regime;
    const start = regime.dateDebutContrat ?? '';
    if (start <= dateArretTravail) return true;
    this.dateDebutContrat.set(start);
    return false;
  }
}
