import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { Router, RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { SignatureChannelService } from '@app/membership/signature-channel/signature-channel-service';
import { MembershipAuthentificationService } from '@app/records/enrolment/membership-authentification-service';
import { selectEnrolment } from '@app/records/enrolment/select-enrolment';
import { DispenseService } from '@app/records/exemption/dispense-service';
import { shownAnswers } from '@app/ui/forms/ask';
import { SendForm } from '@app/ui/forms/send-form';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { Page } from '@app/ui/page/page';
import { coverageWindow } from './coverage-window';
import { D911 } from './d911';
import { dispenseFields, questionsOf, withForm } from './dispense-fields';
import { R242 } from './r242';

/** Third step: what the motive asks for. Then the declaration is sent, and signed. */
@Component({
  selector: 'quorvane-dispense-step-validation',
  imports: [D911, Page, R242, ReactiveFormsModule, RouterLink, SendForm, TranslatePipe],
  templateUrl: './dispense-step-validation.html',
  styleUrls: ['../../membership/step/step-layout.scss', '../dispense-step.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DispenseStepValidation {
  private readonly dispense = inject(DispenseService);
  private readonly channels = inject(SignatureChannelService);
  private readonly loader = inject(LoaderService);
  private readonly authentification = inject(MembershipAuthentificationService);
  private readonly errors = inject(ErrorService);
  private readonly router = inject(Router);

  private readonly enrolment = inject(Store).selectSignal(selectEnrolment);
  /** As the step was opened: the route waits for it. */
  private readonly user = this.enrolment()!.user;
  /** Nothing can be declared for a motive of which no form is known. */
  protected readonly motif = withForm(this.user.dispense?.motif);
  protected readonly asked = questionsOf(this.motif);
  protected readonly form = dispenseFields(this.asked);
  protected readonly window = coverageWindow(this.user.dateEntreeRegime);
  protected readonly hasProof = signal(false);
  private readonly isHandingOver = signal(false);
  protected readonly canSend = computed(
    () => !!this.motif && (!this.asked.proof || this.hasProof()) && !this.isHandingOver(),
  );

  constructor() {
    const { motif, form } = this;
    if (motif) {
      form.patchValue(this.dispense.getAnswers(motif) ?? {});
      form.valueChanges
        .pipe(
          // Its fields settle by themselves when it opens.
          filter(() => form.dirty),
          takeUntilDestroyed(),
        )
        .subscribe(() => this.dispense.keepAnswers(motif, shownAnswers(form)));
      askBeforeUnload(() => !!this.dispense.getAnswers(motif), { outlivesReload: true });
    }
    const asksNothing = !Object.values(this.asked).some(Boolean);
    if (this.motif && asksNothing) void this.signTypeChoice();
  }

  /** The form is right. It is only sent once the person has said how to sign. */
  protected readonly save = () => Promise.resolve(true);

  protected async signTypeChoice(): Promise<void> {
    // The second press of a double click comes before the button is locked.
    if (this.isHandingOver()) return;
    this.isHandingOver.set(true);
    try {
      if (!(await this.channels.choose(this.user.employeeId, 'dispense'))) return;
      // The question has loaded the enrolment again: another tab may have chosen another motive.
      const { user } = this.enrolment()!;
      if (user.dispense?.motif.codeMotif === this.motif!.codeMotif)
        return await this.saveDispense();
      await this.authentification.askToCheckAgain();
      await this.authentification.stepRedirection(user, false);
    } finally {
      this.isHandingOver.set(false);
    }
  }

  private async saveDispense(): Promise<void> {
    const result = await this.loader.withLoader(() =>
      this.dispense.saveDispenseInfos(
        this.user.employeeId,
        shownAnswers(this.form),
        this.motif!,
        this.user,
      ),
    );
    if (this.errors.isDone(result)) await this.router.navigateByUrl('/dispense/yousign');
  }
}
