/*
 * Runs the bank step: it builds one form for refunds and levy from the enrolment, loads the
 * documents of the family and saves the answers. The field initialisers depend on each other in
 * order: step, enrolment, holders, form. Saving goes through saveTyped to send, which reads the
 * form, calls the service and turns the reply into a boolean. Foreign account numbers lead to a
 * popup from which the user can sign out.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { countryList } from '@app/core/address/country-list';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { PopupService } from '@app/core/popup/popup-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { MembershipSaveService } from '@app/records/enrolment/membership-save-service';
import { changeMessageType } from '@app/ui/errors-messages/errors-messages';
import { SendForm } from '@app/ui/forms/send-form';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { Page } from '@app/ui/page/page';
import { AttachementListBoxView } from '../../documents/attachement-list-box-view';
import { familyAtLaw } from '../../documents/family-at-law';
import { MembershipUserDocumentService } from '../../documents/membership-user-document-service';
import { enrolmentStep } from '../../step/enrolment-step';
import { readerWords } from '../../step/reader-words';
import { saveTyped } from '../../step/save-typed';
import { bankFields, readBank } from './bank-fields';
import { bankHolders } from './bank-holders';
import { LevyForm } from './levy-form';
import { RefundForm } from './refund-form';

/** Fourth step: the accounts for refunds and for the contribution. */
@Component({
  selector: 'quorvane-step-bank',
  imports: [
    AttachementListBoxView,
    LevyForm,
    Page,
    ReactiveFormsModule,
    RefundForm,
    SendForm,
    TranslatePipe,
  ],
  templateUrl: './step-bank.html',
  styleUrl: '../../step/step-layout.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepBank {
  /** The employee whom an HR manager enrols. */
  readonly adherentLogin = input<string>();

  private readonly saving = inject(MembershipSaveService);
  private readonly documentService = inject(MembershipUserDocumentService);
  private readonly errors = inject(ErrorService);
  private readonly popups = inject(PopupService);
  private readonly authentification = inject(AuthentificationService);
  private readonly translate = inject(TranslateService);
  private readonly isBenefits = inject(PlatformService).isBenefits();
  private readonly countries = countryList();
  private readonly words = readerWords();

  /**
   * The input signal itself is handed over, not its value, because Angular binds inputs after
   * these initialisers have run.
   */
  protected readonly step = enrolmentStep(this.adherentLogin);
  /** As the step was opened: the route waits for it. */
  protected readonly enrolment = this.step.enrolment()!;
  protected readonly holders = bankHolders(this.enrolment, this.step.isHr);
  /**
   * Built once from the enrolment and the holders above, so the form keeps what the user types if
   * the enrolment changes later.
   */
  protected readonly form = bankFields(this.enrolment, this.holders);
  /**
   * Leaving asks for confirmation as long as the form has unsaved edits; the callback reads dirty
   * at that moment.
   */
  readonly canDeactivate = askBeforeUnload(() => this.form.dirty);
  /** HR managers are not asked for the employee's account. */
  protected readonly hasLevy =
    !this.step.isHr && !this.isBenefits && !!this.enrolment.user.contract.price;

  protected readonly documents = screenLoad(
    () => this.enrolment,
    (enrolment) =>
      this.documentService.getList(
        this.step.login(),
        familyAtLaw(enrolment),
        enrolment.user.contract.idHierarchy,
      ),
    { spinner: false },
  );

  /** An account from abroad needs more words than its field has. */
  protected readonly explainForeignAccount = (): boolean => {
    // The main refund number is looked at together with those of the beneficiaries, whose groups
    // are keyed by type.
    const { bankNumber, beneficiaryList } = this.form.controls.refund.controls;
    const numbers = Object.values(beneficiaryList.controls).map(
      ({ controls }) => controls.bankNumber,
    );
    // A prefix is compared, so message types that add something after 'ibanInvalidCountry' count
    // as well.
    const isForeign = [bankNumber, ...numbers].some(({ errors }) =>
      changeMessageType(errors).startsWith('ibanInvalidCountry'),
    );
    // The popup is not waited for, and the result is true with or without it: this explains the
    // error and does not itself hold anything back.
    if (isForeign) this.offerToLeave();
    return true;
  };

  protected readonly save = () => saveTyped(this.form, () => this.send());

  private async send(): Promise<boolean> {
    // Keyed by holder value, so that the chosen accountType can be looked up, for instance
    // BENEFICIARY_BANK_INSURED gives the insured's entry with the full name. The same map is
    // passed for both holder arguments of the save.
    const holders = Object.fromEntries(this.holders.map((holder) => [holder.value, holder]));
    // Read before the call starts, so the request holds the answers as they stood when it was
    // sent.
    const form = readBank(this.form, this.enrolment.user, this.isBenefits, this.countries());
    const login = this.step.login();
    const result = await this.saving.saveStepBankInfos(login, form, holders, holders);
    // A 400 is answered here with a message about the IBAN; other results, good or bad, are left
    // to the error service.
    if (result.status !== 400) return this.errors.isDone(result);
    this.errors.showError(
      this.translate.instant('error.title'),
      this.translate.instant(this.words('membership.stepBank.iban.error')),
    );
    // The error has been shown by now, and false tells saveTyped that the answers were not saved.
    return false;
  }

  /** Back closes a popup too: only the button signs out. */
  private offerToLeave(): void {
    const text = (key: string): string => this.translate.instant(key);
    // Nobody awaits the popup; the choice arrives in the callback below, where a role other than
    // 'confirm' leaves the session alone.
    void this.popups.showPopup(
      text('IBAN invalide'),
      text(
        this.step.isHr
          ? 'drh.stepBank.foreignAccount'
          : 'La saisie d’IBAN en dehors de la France et la Belgique n’est pas possible dans votre parcours d’adhésion en ligne. Nous nous excusons pour la gêne occasionnée et vous invitons à vous rapprocher de votre service RH si vous ne disposez pas d’un autre compte français ou belge.',
      ),
      'employeeArea-popup-login',
      [
        { text: text('Se déconnecter'), role: 'confirm', cssClass: 'btn-default' },
        { text: text('Continuer'), role: 'cancel', cssClass: 'btn-primary' },
      ],
      ({ role }) => role === 'confirm' && this.authentification.clearSession(),
    );
  }
}
