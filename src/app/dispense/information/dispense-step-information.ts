/*
 * Takes the motive and the identity of the employee, saves both as the identity step of the
 * enrolment and leads on to the validation. The form is built from the enrolment as it stood on
 * opening; the offered motives are loaded apart, and an effect then puts the saved motive into the
 * form. After a successful save under another motive, the proofs sent for the former one are
 * removed.
 */
import { ChangeDetectionStrategy, Component, effect, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { Router, RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { situations } from '@app/core/reference/code-lists';
import { MembershipUserDocumentService } from '@app/membership/documents/membership-user-document-service';
import { saveTyped } from '@app/membership/step/save-typed';
import { StepConfirmation } from '@app/membership/step/step-confirmation';
import { InsuredCivility } from '@app/membership/steps/identity/insured-civility';
import { InsuredEmails } from '@app/membership/steps/identity/insured-emails';
import { MembershipAuthentificationService } from '@app/records/enrolment/membership-authentification-service';
import { MembershipSaveService } from '@app/records/enrolment/membership-save-service';
import { selectEnrolment } from '@app/records/enrolment/select-enrolment';
import { DispenseService } from '@app/records/exemption/dispense-service';
import { Address } from '@app/ui/address/address';
import { Field } from '@app/ui/field/field';
import { SendForm } from '@app/ui/forms/send-form';
import { ListState } from '@app/ui/list-state/list-state';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { Page } from '@app/ui/page/page';
import { PhoneForm } from '@app/ui/phone/phone-form';
import { proofCategory } from '../validation/proof-file';
import { informationFields, readInformation } from './information-fields';

/** Second step: why the employee asks for an exemption, and who the employee is. */
@Component({
  selector: 'quorvane-dispense-step-information',
  imports: [
    Address,
    Field,
    InsuredCivility,
    InsuredEmails,
    ListState,
    Page,
    PhoneForm,
    ReactiveFormsModule,
    RouterLink,
    SendForm,
    StepConfirmation,
    TranslatePipe,
  ],
  templateUrl: './dispense-step-information.html',
  styleUrls: ['../../membership/step/step-layout.scss', '../dispense-step.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DispenseStepInformation {
  private readonly dispense = inject(DispenseService);
  private readonly saving = inject(MembershipSaveService);
  private readonly authentification = inject(MembershipAuthentificationService);
  private readonly documents = inject(MembershipUserDocumentService);
  private readonly errors = inject(ErrorService);
  private readonly router = inject(Router);

  /** As the step was opened: the route waits for it. */
  private readonly enrolment = inject(Store).selectSignal(selectEnrolment)()!;
  private readonly user = this.enrolment.user;
  /**
   * The motive that the stored proofs belong to. It moves on only when the proofs of the former
   * one are gone, so it can lag behind what the enrolment has saved.
   */
  private savedMotive = this.user.dispense?.motif.codeMotif;
  protected readonly form = informationFields(this.user);
  /**
   * Leaving is questioned only while the form holds changes that are not saved.
   */
  readonly canDeactivate = askBeforeUnload(() => this.form.dirty);
  protected readonly situations = inject(PlatformService).isMobile() ? undefined : situations;
  /** What was confirmed is saved, and has not been changed since. */
  protected readonly isConfirmed = signal(false);

  /**
   * Joins the offered motives and their definitions in one answer, so that a motive is never on
   * offer while its definition is still loading.
   */
  protected readonly motifs = screenLoad(
    () => this.enrolment,
    async ({ idHierarchie, niveau }) => {
      // Neither request needs the other's result, so they run side by side.
      const [availability, definitions] = await Promise.all([
        this.dispense.getDispense(idHierarchie, niveau),
        this.dispense.getMotifDescriptionList(),
      ]);
      // A failure is passed on as it came; if both fail, that of the availability is the one
      // reported.
      if (!availability.success) return availability;
      if (!definitions.success) return definitions;
      const { motifList } = availability.data;
      return { success: true, data: { motifList, definitions: definitions.data } };
    },
  );

  constructor() {
    // Runs again when the answer of the load changes. Control values are not signals, so a choice
    // in the form does not start it.
    effect(() => this.selectSavedMotif());
  }

  /** The sentence below the motive. */
  protected definition(): string | undefined {
    // Code and type must both match: a D911 motive does not get the sentence of an R242 motive
    // with the same code. Among duplicates the last one counts.
    const motif = this.form.controls.motif.value;
    return this.motifs
      .answer()
      ?.definitions.findLast(({ code, type }) => code === motif?.codeMotif && type === motif.type)
      ?.definition;
  }

  protected readonly validate = async (): Promise<boolean> => {
    // Withdrawn before the save, so that a failed attempt does not leave an earlier confirmation
    // standing.
    this.isConfirmed.set(false);
    // The form is checked again after the save: if it is dirty by then, for instance through
    // typing in the meantime, the step does not count as confirmed.
    return (await saveTyped(this.form, () => this.save())) && this.form.pristine;
  };

  /**
   * Proofs are removed only after the new motive is saved. In the other order a refused save would
   * leave the old motive without its proofs.
   */
  private async save(): Promise<boolean> {
    const result = await this.saving.saveStepIdentity(
      this.user.employeeId,
      readInformation(this.form, this.user),
    );
    if (!result.success) this.authentification.explainRefusal(result.data);
    else await this.dropFormerProof();
    // Speaks for the save alone; proofs that could not be removed do not turn it into a failure.
    return result.success;
  }

  protected openValidation(): void {
    void this.router.navigateByUrl('/dispense/validation');
  }

  /** Another motive asks for another proof than the one that may have been sent. */
  private async dropFormerProof(): Promise<void> {
    const motive = this.form.controls.motif.value?.codeMotif;
    // With the same motive the proofs still fit and stay.
    if (motive === this.savedMotive) return;
    const proofs = await this.documents.getAll(proofCategory);
    // If the proofs cannot be listed, savedMotive keeps its value and the next confirmation comes
    // back here.
    if (!this.errors.isDone(proofs)) return;
    // Without proofs the list of removals is empty, every() is then true and the new motive is
    // noted at once.
    const removals = await Promise.all(proofs.data.map((proof) => this.documents.remove(proof)));
    // The next confirmation tries again. The way on stays open: some files can never be deleted.
    if (removals.every((removal) => this.errors.isDone(removal))) this.savedMotive = motive;
  }

  /** A motive that is no longer offered has to be chosen anew. */
  private selectSavedMotif(): void {
    const { motif } = this.form.controls;
    // A choice already made in the form goes before the saved one, so a new answer of the load
    // does not undo it.
    const saved = motif.value ?? this.user.dispense?.motif;
    const offered = this.motifs.answer()?.motifList;
    // Sets the entry of the offered list itself, not the saved object. Until the list has come
    // this gives null, and the next run falls back on the enrolment's motive. setValue() leaves
    // the form pristine, so this does not trigger the question on leaving.
    motif.setValue(offered?.findLast(({ codeMotif }) => codeMotif === saved?.codeMotif) ?? null);
  }
}
