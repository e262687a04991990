/*
 * Runs the identity step: it builds one form from the enrolment as it stood on opening, decides
 * which questions apply, and saves the answers. The fields are initialised from top to bottom and
 * lean on each other: the step gives the user, the user gives the case, and both give the form.
 * After that, every change of the form works out the questions again and passes the family
 * situation on to the list of documents.
 */
import { ChangeDetectionStrategy, Component, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { AppConstants } from '@app/core/reference/app-constants';
import { situationsWithPartner } from '@app/core/reference/code-lists';
import { UserService } from '@app/core/session/user-service';
import { MembershipSaveService } from '@app/records/enrolment/membership-save-service';
import { Address } from '@app/ui/address/address';
import { EitherOr } from '@app/ui/either-or/either-or';
import { Field } from '@app/ui/field/field';
import { SendForm } from '@app/ui/forms/send-form';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { Page } from '@app/ui/page/page';
import { PhoneForm } from '@app/ui/phone/phone-form';
import { AttachementListBoxView } from '../../documents/attachement-list-box-view';
import { MembershipUserDocumentService } from '../../documents/membership-user-document-service';
import { OrganizationCode } from '../../organization-code/organization-code';
import { SocialScheme } from '../../organization-code/social-scheme';
import { enrolmentStep } from '../../step/enrolment-step';
import { saveTyped } from '../../step/save-typed';
import {
  type IdentityCase,
  agreesWithNumber,
  askIdentity,
  identityFields,
  readIdentity,
} from './identity-fields';
import { identityWords } from './identity-words';
import { InsuredCivility } from './insured-civility';
import { InsuredEmails } from './insured-emails';
import { SignatureNotice } from './signature-notice';

/** Second step: who the employee is. */
@Component({
  selector: 'quorvane-step-identity',
  imports: [
    Address,
    AttachementListBoxView,
    EitherOr,
    Field,
    InsuredCivility,
    InsuredEmails,
    OrganizationCode,
    Page,
    PhoneForm,
    ReactiveFormsModule,
    SendForm,
    SignatureNotice,
    SocialScheme,
    TranslatePipe,
  ],
  templateUrl: './step-identity.html',
  styleUrls: ['../../step/step-layout.scss', './step-identity.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepIdentity {
  /** The employee whom an HR manager enrols. */
  readonly adherentLogin = input<string>();

  private readonly saving = inject(MembershipSaveService);
  private readonly documentService = inject(MembershipUserDocumentService);
  private readonly userService = inject(UserService);
  private readonly errors = inject(ErrorService);
  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);

  /**
   * The input is handed over as a signal, not as a value: it is not bound yet while the fields are
   * initialised.
   */
  protected readonly step = enrolmentStep(this.adherentLogin);
  protected readonly words = identityWords(this.step.isHr);
  /** As the step was opened: the route waits for it. */
  private readonly user = this.step.enrolment()!.user;
  /**
   * Has to stand below `step` and `user`, which it reads, and above the form, which it shapes.
   */
  protected readonly case = this.identityCase();
  protected readonly form = identityFields(this.user, this.case);
  readonly canDeactivate = askBeforeUnload(() => this.form.dirty);
  /**
   * `askIdentity` does more than answer: it also switches the controls. This first call sets the
   * form up before anybody types.
   */
  protected readonly asked = signal(askIdentity(this.form, this.case));
  /**
   * Without a partner there is nothing to choose: `identityFields` has already set the situation
   * to 'T'.
   */
  protected readonly situations = this.user.hasPartner ? situationsWithPartner : undefined;

  /**
   * A signal of its own, since setting it to an equal string notifies nobody: typing a name does
   * not count as a new situation.
   */
  private readonly situation = signal(this.form.controls.civility.controls.situation.value);
  protected readonly documents = screenLoad(
    this.situation,
    (situation) =>
      this.documentService.getList(
        this.step.login(),
        { situation, memeNom: true, enfantList: [] },
        this.user.contract.idHierarchy,
      ),
    { spinner: false },
  );

  constructor() {
    // Called in the constructor, `takeUntilDestroyed` finds the component's lifetime by itself.
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => {
      this.asked.set(askIdentity(this.form, this.case));
      this.situation.set(this.form.controls.civility.controls.situation.value);
    });
  }

  /** Said at once, and then beside the birth date, which is refused for it. */
  protected readonly tellOfNumber = (): boolean => {
    if (!agreesWithNumber(this.user, this.form.controls.civility.controls)) {
      const inconsistent = 'membership.stepIdentify.birthdate.social_security_number_inconsistent';
      this.ui.showAlert(this.translate.instant(inconsistent), '');
    }
    // True with or without the alert: it is the validator on the birth date that refuses the
    // value.
    return true;
  };

  /**
   * The form is read inside the callback, so what is sent is what it holds when `saveTyped` makes
   * the call.
   */
  protected readonly save = () =>
    saveTyped(this.form, async () =>
      this.errors.isDone(
        await this.saving.saveStepIdentity(this.step.login(), readIdentity(this.form)),
      ),
    );

  protected hasTeletransmission(): boolean {
    return this.form.controls.teletransmission.value;
  }

  /**
   * Puts a translation key together from two answers: a man with alerts on gets
   * 'membership.stepIdentity.form.alerSms.male.true'. Any type but the male one takes the female
   * text.
   */
  protected alertSmsText(): string {
    const { civility, contact } = this.form.controls;
    const isMale = civility.controls.type.value === AppConstants.CIVILITY_TYPE_MALE;
    const gender = isMale ? 'male' : 'female';
    return `membership.stepIdentity.form.alerSms.${gender}.${contact.controls.alertSms.value}`;
  }

  /**
   * To be called during construction alone, because `inject` fails outside an injection context.
   */
  private identityCase(): IdentityCase {
    const { contract, cam } = this.user;
    const isBenefits = inject(PlatformService).isBenefits();
    const isMarbelle = this.userService.isMarbelleContract(contract.idHierarchy);
    // For HR the hierarchy decides about the fund, for an employee the platform. A default fund
    // needs both the contract and the prefix: '981234567' is then shown by `identityFields` as
    // '011234567', with teletransmission off.
    return {
      isBenefits,
      hasFund: this.step.isHr ? !this.userService.isBenefitsHierarchy() : !isBenefits,
      hasDefaultFund: isMarbelle && cam.number.startsWith('98'),
    };
  }
}
