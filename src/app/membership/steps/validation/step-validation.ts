/*
 * Leads from the summary to the documents and the signature, or for HR to the invitation. What was
 * checked is remembered as the enrolment object itself, and both ways compare it with the current
 * one just before their final act. If the enrolment has changed by then, the person is asked to
 * check again instead. The screen shown follows from the search parameter, that comparison and the
 * invitation flag together, so the address alone never opens the documents.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type ElementRef,
  Injector,
  afterNextRender,
  computed,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { MembershipAuthentificationService } from '@app/records/enrolment/membership-authentification-service';
import { MembershipSaveService } from '@app/records/enrolment/membership-save-service';
import type { MembershipUserPayload } from '@app/records/enrolment/membership-user';
import { MembershipUserService } from '@app/records/enrolment/membership-user-service';
import { SendForm } from '@app/ui/forms/send-form';
import { bringIntoView } from '@app/ui/page/bring-into-view';
import { Page } from '@app/ui/page/page';
import { AttachementListBoxView } from '../../documents/attachement-list-box-view';
import { AttachmentView } from '../../documents/attachment-view';
import { DocumentRequirements } from '../../documents/document-requirements';
import { SignatureChannelService } from '../../signature-channel/signature-channel-service';
import { enrolmentStep } from '../../step/enrolment-step';
import { EmployeeInvitation } from './employee-invitation';
import { InvitationSent } from './invitation-sent';
import { EnrolmentSummary } from './summary/enrolment-summary';

/**
 * Last step: everything to check, then the documents and the signature. An HR manager only checks, and
 * invites the employee to do the rest.
 */
@Component({
  selector: 'quorvane-step-validation',
  imports: [
    AttachementListBoxView,
    AttachmentView,
    EnrolmentSummary,
    InvitationSent,
    Page,
    ReactiveFormsModule,
    SendForm,
    TranslatePipe,
  ],
  templateUrl: './step-validation.html',
  styleUrls: ['../../step/step-layout.scss', './step-validation.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepValidation {
  /** The employee whom an HR manager enrols. */
  readonly adherentLogin = input<string>();
  /** "documents" once everything is checked: a search parameter, so that Back leads to the summary. */
  readonly screen = input<string>();

  private readonly saving = inject(MembershipSaveService);
  private readonly users = inject(MembershipUserService);
  private readonly invitation = inject(EmployeeInvitation);
  private readonly channels = inject(SignatureChannelService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly authentification = inject(MembershipAuthentificationService);
  private readonly router = inject(Router);
  private readonly injector = inject(Injector);
  private readonly page = inject(DestroyRef);
  private readonly content = viewChild.required<ElementRef<HTMLElement>>('content');

  protected readonly step = enrolmentStep(this.adherentLogin);
  /** The route waits for it. It changes with what it says, not with each load, nor with the session's end. */
  protected readonly enrolment = computed(() => this.step.enrolment()!, {
    // Keeping the former object when the content is equal, or when there is no enrolment any more,
    // is what lets isChecked compare by identity.
    equal: (shown, next) => !next || JSON.stringify(shown) === JSON.stringify(next),
  });
  protected readonly documents = new DocumentRequirements(this.step.login, this.enrolment);

  /** What the person has checked: the signature is for this, and for nothing that came later. */
  private readonly checked = signal<MembershipUserPayload | undefined>(undefined);
  /**
   * After check() has stored an enrolment, a reload with the same content still gives true. A
   * changed field gives a new object and false, and the summary returns even if the address still
   * says "documents".
   */
  protected readonly isChecked = computed(() => this.checked() === this.enrolment());
  protected readonly showAttachmentView = computed(
    () => this.screen() === 'documents' && this.isChecked(),
  );
  /** HR has invited the employee. */
  protected readonly validateContinueEmail = signal(false);
  protected readonly isSummaryShown = computed(
    () => !this.showAttachmentView() && !this.validateContinueEmail(),
  );
  /**
   * Without controls there is no rule to fail, so this group is valid from the start.
   */
  protected readonly nothingMore = new FormGroup({});
  private isSigning = false;

  protected check(): void {
    // Set before the navigation, because the documents show only when both the check and the
    // search parameter are there.
    this.checked.set(this.enrolment());
    if (!this.step.isHr) void this.nextScreen();
  }

  protected async previousScreen(): Promise<void> {
    // Navigating without query parameters drops "screen" by default. Replacing the entry keeps
    // Back from returning to the documents.
    await this.router.navigate([], { replaceUrl: true });
    this.showTop();
  }

  protected async validateStep(): Promise<void> {
    // A second call during the awaits below is ignored. The finally block frees the flag after an
    // early return or an error too, otherwise signing could not be tried again.
    if (this.isSigning) return;
    this.isSigning = true;
    try {
      if (!(await this.saveMotifDispense())) return;
      if (!(await this.channels.choose(this.step.login(), 'membership'))) return;
      // Looked at after the awaits, since the enrolment may have changed while the reason was
      // saved or the channel chosen.
      if (this.isChecked()) await this.router.navigateByUrl('/espace-adhesion/yousign');
      else await this.checkAgain();
    } finally {
      this.isSigning = false;
    }
  }

  protected readonly validateAdherent = async (): Promise<boolean> => {
    const enrolment = await firstValueFrom(this.users.getUser(this.step.login()));
    if (!this.errors.isDone(enrolment)) return false;
    // Compared only after the fresh load, so that HR does not invite on data that differs from
    // what was checked.
    if (this.isChecked()) return this.errors.isDone(await this.invitation.send(enrolment));
    void this.checkAgain();
    return false;
  };

  protected showInvitation(): void {
    this.validateContinueEmail.set(true);
    this.showTop();
  }

  private async nextScreen(): Promise<void> {
    await this.router.navigate([], { queryParams: { screen: 'documents' } });
    // Follows the navigation, so the list is refreshed once the address names the documents.
    this.documents.refreshAttachmentList();
    this.showTop();
  }

  private async saveMotifDispense(): Promise<boolean> {
    const motif = this.documents.motifDispenseId();
    // True means that signing may go on, so it is also the answer when no reason is asked for or
    // none is picked. Nothing is sent then.
    if (!this.documents.mustSelectDispenseMotif() || !motif) return true;
    const save = () => this.saving.updateMotifDispense(this.step.login(), motif);
    return this.errors.isDone(await this.loader.withLoader(save));
  }

  private async checkAgain(): Promise<void> {
    await this.authentification.askToCheckAgain();
    await this.authentification.stepRedirection(this.enrolment().user, this.step.isHr);
    // The redirection may have left this page, and a destroyed component has no content to focus.
    if (!this.page.destroyed) this.showTop();
  }

  private showTop(): void {
    // Runs after the next render, when the newly chosen screen is in the DOM. Focus does not
    // scroll by itself, which leaves the scrolling to bringIntoView.
    const read = () => {
      const content = this.content().nativeElement;
      content.focus({ preventScroll: true });
      bringIntoView(content);
    };
    // The injector is passed because this runs outside an injection context, often after an await.
    afterNextRender({ read }, { injector: this.injector });
  }
}
