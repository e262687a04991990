/*
 * Runs the enrolment form from sending to the message that replaces it. A press on a button goes
 * through register, and savePreAdhesion then builds the request and sends it. A request that may
 * have arrived without an answer is kept in unanswered, so that the next attempt first looks for
 * the enrolment it may have opened. Success leads to the contract step or to the registered
 * message, and a duplicate number to a question or an error. The form's dirty flag tells
 * throughout whether something typed could still be lost.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { Router, RouterLink } from '@angular/router';
import { NgbCalendar } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { mayHaveArrived } from '@app/core/http/may-have-arrived';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { UIService } from '@app/core/popup/ui-service';
import { escapeHtml } from '@app/core/reference/texts';
import { UserService } from '@app/core/session/user-service';
import type { HierarchyNode } from '@app/records/company/drh-hierarchy';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhUserService } from '@app/records/company/drh-user-service';
import { Address } from '@app/ui/address/address';
import { DateField } from '@app/ui/date-field/date-field';
import { Field } from '@app/ui/field/field';
import { FormSent } from '@app/ui/form-sent/form-sent';
import { SendForm } from '@app/ui/forms/send-form';
import { SocialSecurityNumberField } from '@app/ui/forms/social-security-number-field';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { Page } from '@app/ui/page/page';
import { HierarchySelect } from '../hierarchy/hierarchy-select';
import {
  DrhPreAdhesionService,
  type EarlierEnrolment,
  type PreAdhesionAnswer,
} from './drh-pre-adhesion-service';
import { preAdhesionFields, preAdhesionPeriods } from './pre-adhesion-fields';
import {
  type PreAdhesionRequest,
  fullName,
  isSamePerson,
  preAdhesionRequest,
} from './pre-adhesion-request';

/** For popups, which may hold HTML: names come from whoever has typed them. */
const namesOf = ({ name, days }: EarlierEnrolment) => ({
  name: escapeHtml(name),
  days: escapeHtml(days),
});

/** A new employee's enrolment begins: HR goes on with it, or the employee does. */
@Component({
  selector: 'quorvane-preadhesion',
  imports: [
    Address,
    DateField,
    Field,
    FormSent,
    HierarchySelect,
    Page,
    ReactiveFormsModule,
    RouterLink,
    SendForm,
    SocialSecurityNumberField,
    TranslatePipe,
  ],
  templateUrl: './preadhesion.html',
  styleUrl: './preadhesion.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Preadhesion {
  private readonly service = inject(DrhPreAdhesionService);
  private readonly users = inject(DrhUserService);
  private readonly userService = inject(UserService);
  private readonly errors = inject(ErrorService);
  private readonly ui = inject(UIService);
  private readonly loader = inject(LoaderService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);
  private readonly page = inject(DestroyRef);
  private readonly company = inject(DrhHierarchyService).getCurrentHierarchy();

  protected readonly isBenefits = !!this.company?.isBenefits;
  protected readonly periods = preAdhesionPeriods(inject(NgbCalendar));
  protected readonly form = signal(preAdhesionFields(this.isBenefits));
  /** The way down to the employee's level; nothing before one was low enough. */
  protected readonly path = signal<HierarchyNode[] | undefined>(undefined);
  /** The employee is registered: the form gives way, as nothing in it can change that any more. */
  protected readonly registered = signal<
    { text: string; name?: string; login?: string } | undefined
  >(undefined);
  /**
   * Set by register before each sending and kept afterwards, so that a sending repeated by
   * askWhose follows the same choice.
   */
  private hrContinues = false;
  /** What was sent last without an answer. */
  private unanswered?: PreAdhesionRequest;
  private readonly sending = viewChild.required(SendForm);
  private readonly level = viewChild.required(HierarchySelect);
  /**
   * The same child as level, but read as its host element, since hasLevel needs the native lists
   * inside it.
   */
  private readonly levels = viewChild.required<unknown, ElementRef<HTMLElement>>(HierarchySelect, {
    read: ElementRef,
  });

  constructor() {
    // Rests on the same dirty flag as canDeactivate, so whatever marks the form as pristine lifts
    // this question too.
    askBeforeUnload(() => !this.canDeactivate());
  }

  /** Whether nothing would be lost. */
  canDeactivate(): boolean {
    return !this.form().dirty;
  }

  protected initRegistrationForm(): void {
    // A new form is pristine and has its own subscriptions. Clearing unanswered as well keeps the
    // next employee from being compared with the last one.
    this.form.set(preAdhesionFields(this.isBenefits));
    this.path.set(undefined);
    this.registered.set(undefined);
    this.unanswered = undefined;
  }

  protected register(hrContinues: boolean): void {
    this.hrContinues = hrContinues;
    void this.sending().send();
  }

  /** Leads to the list in which the way down to the level goes on. */
  protected readonly hasLevel = (): boolean => {
    if (this.level().isMinimumReached()) return true;
    // The last list is the deepest one shown, where the choice is still to be made.
    [...this.levels().nativeElement.querySelectorAll('select')].at(-1)?.focus();
    return false;
  };

  protected readonly savePreAdhesion = async (): Promise<boolean> => {
    // Both are taken before the first wait, so that this attempt keeps the values it started with.
    // The result is true only when the back office has accepted this request; a question left open
    // gives false.
    const { unanswered, hrContinues } = this;
    // Whoever may no longer read the profile opens no enrolment either.
    const profile = await this.users.getProfil();
    if (!this.errors.isDone(profile)) return false;
    const request = preAdhesionRequest(this.form().getRawValue(), {
      company: this.company!,
      idDRH: this.userService.getIdUweb(),
      niveau: this.path()?.at(-1)?.idStructure,
      isSalarieContinue: !hrContinues,
    });
    // Sending a correction blindly could open a second enrolment for the same person. A request
    // about somebody else skips the search.
    if (unanswered && isSamePerson(unanswered, request)) {
      const earlier = await this.service.findEnrolment(unanswered);
      // If the search fails, it stays unknown whether the first request arrived. Nothing is sent
      // then, and unanswered is kept for the next attempt.
      if (!this.errors.isDone(earlier, this.text('drh.preadhesion.notSent'))) return false;
      if (earlier.data) {
        // The spinner would lie over the question.
        void this.askWhose(earlier.data, unanswered);
        return false;
      }
    }
    const result = await this.service.save(request);
    if (result.success) return this.goOn(result.data, request);
    // Set anew after each failure: a failure that rules out arrival also forgets an older request.
    this.unanswered = mayHaveArrived(result) ? request : undefined;
    // The number is already enrolled, so the search is for what can be gone on with. If that
    // search fails too, the plain duplicate message is still shown.
    if (result.status === 409) {
      const earlier = await this.service.findEnrolment(request);
      void this.tellDuplicate(request, earlier.success ? earlier.data : undefined);
    } else {
      // Without an unanswered request there are no words of our own to pass on, and they stay
      // undefined.
      const words = this.unanswered && this.text('drh.preadhesion.mayHaveArrived');
      this.errors.httpError(result.data, words);
    }
    return false;
  };

  protected openEnrolment(login: string): Promise<boolean> {
    return this.loader.withLoader(() =>
      this.router.navigate(['/mon-espace-drh/adhesion', login, 'contract']),
    );
  }

  /** Only HR can tell whether an enrolment of this name is the one that was sent. */
  private async askWhose(earlier: EarlierEnrolment, sent: PreAdhesionRequest): Promise<void> {
    const text = (key: string) => this.text(`drh.preadhesion.sameName.${key}`, namesOf(earlier));
    const answers = { yes: text('yes'), no: text('no') };
    if (await this.ui.ask(text('title'), text('question'), answers)) {
      this.showRegistered(earlier, sent);
    } else {
      // Has to be cleared before sending again, or savePreAdhesion would find the same enrolment
      // and ask the same question.
      this.unanswered = undefined;
      await this.sending().send();
    }
  }

  private async goOn(answer: PreAdhesionAnswer, request: PreAdhesionRequest): Promise<boolean> {
    const { adherentLogin: login } = answer;
    // Whoever has left meanwhile stays where they went.
    if (this.page.destroyed) return true;
    // Comes before the navigation, as canDeactivate would otherwise still report something to
    // lose. If HR goes on but there is no login, or the navigation does not succeed, the
    // registered message is shown instead.
    this.form().markAsPristine();
    if (request.isSalarieContinue) this.infoSendEmail();
    else if (!login || !(await this.openEnrolment(login))) this.showRegistered(answer, request);
    return true;
  }

  /** HR can go on with the enrolment, but not correct here what it was opened with. */
  private showRegistered(
    { adherentLogin: login }: PreAdhesionAnswer,
    sent: PreAdhesionRequest,
  ): boolean {
    // Needed for askWhose, which comes here without passing through goOn.
    this.form().markAsPristine();
    this.registered.set({ text: 'drh.preadhesion.registered', name: fullName(sent), login });
    return true;
  }

  private infoSendEmail(): void {
    const text = "Un e-mail a été envoyé au salarié pour qu'il puisse continuer son adhésion";
    this.ui.showAlert('Information', this.text(text));
    this.registered.set({ text });
  }

  /** An enrolment that is still under way can be gone on with, in place of what was typed. */
  private async tellDuplicate(
    request: PreAdhesionRequest,
    earlier?: EarlierEnrolment,
  ): Promise<void> {
    const [start, end] = ['Le numéro de Sécurité sociale', 'est déjà enregistré !'];
    const number = `<b>${request.beneficiaires[0].idSS}</b>`;
    const duplicate = `${this.text(start)} ${number} ${this.text(end)}`;
    // An enrolment that was not found or is no longer under way cannot be gone on with, so only
    // the error is shown.
    if (!earlier?.isUnderWay) return this.errors.showError('', duplicate);
    const question = this.text('drh.preadhesion.underWay', namesOf(earlier));
    const answers = {
      yes: this.text("Je poursuis l'adhésion"),
      no: this.text('drh.preadhesion.backToForm'),
    };
    const title = this.text('generic.errorTitle');
    // Whoever declines keeps the form as typed and can correct the number.
    if (!(await this.ui.ask(title, `${duplicate}<br><br>${question}`, answers))) return;
    this.form().markAsPristine();
    // If the enrolment did not open, the form is still on screen with unsaved entries, so it is
    // marked as dirty again to protect them.
    if (!(await this.openEnrolment(earlier.adherentLogin))) this.form().markAllAsDirty();
  }

  private text(key: string, params?: object): string {
    // By default instant gives back the key itself when it has no translation, so the French
    // sentences used as keys stay readable.
    return this.translate.instant(key, params) as string;
  }
}
