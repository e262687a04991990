/*
 * Runs the enrolment step for partner and children. The entries made from the opened enrolment
 * hold one form per person, and the step's state is read from them: unsaved edits, confirmations
 * and the family as entered. That family is the request for the list of supporting documents,
 * whose answer also says whether a child is over the age limit. Such an error opens a popup and
 * blocks validation until a later answer lifts it. Saving goes through nextStep, while goOn moves
 * the focus from person to person.
 */
import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  Injector,
  afterNextRender,
  computed,
  effect,
  inject,
  input,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { AppConstants } from '@app/core/reference/app-constants';
import { childOrdinals } from '@app/core/reference/code-lists';
import { UserService } from '@app/core/session/user-service';
import { withTexts } from '@app/core/translation/with-texts';
import { MembershipSaveService } from '@app/records/enrolment/membership-save-service';
import { SendForm } from '@app/ui/forms/send-form';
import { bringIntoView } from '@app/ui/page/bring-into-view';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { focusInView } from '@app/ui/page/focus-in-view';
import { Page } from '@app/ui/page/page';
import { AttachementListBoxView } from '../../documents/attachement-list-box-view';
import { familyAtLaw } from '../../documents/family-at-law';
import { MembershipUserDocumentService } from '../../documents/membership-user-document-service';
import type { SupportingDocumentRequirement } from '../../documents/supporting-documents';
import { enrolmentStep } from '../../step/enrolment-step';
import { insuresAbroad } from '../../step/insures-abroad';
import { readerWords } from '../../step/reader-words';
import { BeneficiaryBlock } from './beneficiary-block';
import { beneficiaryEntries, checkUniqueRangLaser, enrolmentAsEntered } from './beneficiary-entry';
import type { ChildFamily } from './child-fields';
import { ChildrenForm } from './children-form';
import { PartnerForm } from './partner-form';

/** Third step: the partner and the children, each confirmed and saved alone. */
@Component({
  selector: 'quorvane-step-beneficiary',
  imports: [
    AttachementListBoxView,
    BeneficiaryBlock,
    ChildrenForm,
    Page,
    PartnerForm,
    ReactiveFormsModule,
    SendForm,
    TranslatePipe,
  ],
  templateUrl: './step-beneficiary.html',
  styleUrl: '../../step/step-layout.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepBeneficiary {
  /** The employee whom an HR manager enrols. */
  readonly adherentLogin = input<string>();

  private readonly saving = inject(MembershipSaveService);
  private readonly documentService = inject(MembershipUserDocumentService);
  private readonly userService = inject(UserService);
  private readonly errors = inject(ErrorService);
  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);
  private readonly injector = inject(Injector);
  private readonly list = viewChild.required<ElementRef<HTMLElement>>('list');
  private readonly next = viewChild.required<ElementRef<HTMLElement>>('next');
  private readonly words = readerWords();

  protected readonly step = enrolmentStep(this.adherentLogin);
  /** As the step was opened: the route waits for it. */
  private readonly enrolment = this.step.enrolment()!;
  protected readonly user = this.enrolment.user;
  private readonly isBenefits = inject(PlatformService).isBenefits();
  private readonly isAbroad = insuresAbroad();
  /**
   * The forms live in these entries. The fields below are built from them, and since initialisers
   * run from top to bottom, the order of these fields matters.
   */
  private readonly entries = beneficiaryEntries(
    this.enrolment,
    this.userService.isMarbelleContract(this.user.contract.idHierarchy),
    this.isAbroad,
  );
  protected readonly partner = this.entries.partner;
  protected readonly children = this.entries.children;
  /**
   * The partner comes first where there is one, then the children in the order of the entries.
   */
  protected readonly everybody = [...(this.partner ? [this.partner] : []), ...this.children];
  /**
   * The function is evaluated when it is called, so it sees the forms as they are then; one dirty
   * form is enough.
   */
  readonly canDeactivate = askBeforeUnload(() => this.everybody.some(({ form }) => form.dirty));
  protected readonly family: ChildFamily = {
    insured: this.user,
    hasPartner: !!this.partner,
    isBenefits: this.isBenefits,
    isAbroad: this.isAbroad,
  };
  protected readonly ordinals = Object.fromEntries(
    childOrdinals.map(({ childrenIdx, label }) => [childrenIdx, label]),
  );
  /**
   * With neither partner nor children the list is empty and every gives true, so nothing has to be
   * confirmed.
   */
  protected readonly allFormAreValid = computed(() =>
    this.everybody.every(({ isConfirmed }) => isConfirmed()),
  );
  protected readonly nothingMore = new FormGroup({});

  /**
   * A snapshot, replaced by refreshAttachmentList. Typing in a form does not change it, so edits
   * alone do not alter the family the documents are requested for.
   */
  private readonly familyAtLaw = signal(this.readFamily());
  protected readonly documents = screenLoad(
    this.familyAtLaw,
    (family) =>
      this.documentService.getList(this.step.login(), family, this.user.contract.idHierarchy),
    { spinner: false },
  );
  /** A child is too old to be covered, which keeps everybody from being confirmed. */
  private errorAgeMaxLegal = false;
  /**
   * The limit named in the popup; 18 holds until an answer brings its own.
   */
  private attachmentAgeMaxLegal: number | string = 18;

  constructor() {
    // Only the answer is meant to trigger this. checkAge reads the familyAtLaw signal, and without
    // untracked each refresh of the family would run the check again with the answer for the
    // former one.
    effect(() => {
      const answer = this.documents.answer();
      // Without an answer, what the last one said still holds.
      if (answer) untracked(() => this.checkAge(answer));
    });
  }

  protected readonly canValidate = (): boolean => {
    // The popup is not awaited: the refusal is returned at once, and the popup itself leads the
    // user on.
    if (this.errorAgeMaxLegal) void this.popupAgeMax();
    return !this.errorAgeMaxLegal;
  };

  protected readonly nextStep = async (): Promise<boolean> =>
    this.errors.isDone(await this.saving.saveStepBeneficiary(this.step.login()));

  protected partnerHeading(): string {
    // Without a partner the comparison is with undefined, so isMale is false.
    const isMale =
      this.partner?.form.controls.civility.controls.type.value === AppConstants.CIVILITY_TYPE_MALE;
    // An HR manager gets the finished French text, anyone else a translation key.
    if (this.step.isHr) return isMale ? 'Son/sa conjoint' : 'Son/sa conjointe';
    return `membership.stepBeneficiary.title.partner.${isMale ? 'male' : 'female'}`;
  }

  protected refreshAttachmentList(): void {
    this.familyAtLaw.set(this.readFamily());
  }

  protected checkUniqueRangLaser(): void {
    // Inside the method the bare name means the imported function, so this is no recursion. It
    // gets all the children because a rank is unique only in comparison with the others.
    checkUniqueRangLaser(this.children);
  }

  /** After a person is confirmed: to the next one, or to the button that ends the step. */
  protected goOn(): void {
    const read = () => {
      // Looked up after the next render, when the details elements show which person is open now.
      // If none is open, the button that ends the step gets the focus.
      const list = this.list().nativeElement;
      const open = list.querySelector<HTMLElement>('details[open] > summary');
      (open ?? this.next().nativeElement).focus({ preventScroll: true });
      bringIntoView(list);
    };
    // goOn runs outside an injection context, so afterNextRender needs the injector handed to it.
    afterNextRender({ read }, { injector: this.injector });
  }

  private readFamily() {
    return familyAtLaw(enrolmentAsEntered(this.enrolment, this.everybody));
  }

  private checkAge({ errorAgeMaxLegal, ageMaxLegal }: SupportingDocumentRequirement): void {
    const { enfantList } = this.familyAtLaw();
    // One child with the disabled status lifts the error for the whole family: an answer with
    // errorAgeMaxLegal true then leaves the field false, and validation is not blocked.
    const isDisabled = enfantList.some(({ statut }) => statut === AppConstants.DISABLED_STATUS);
    this.errorAgeMaxLegal = errorAgeMaxLegal && !isDisabled;
    // Stored before the popup opens, because popupAgeMax builds its question from this field.
    this.attachmentAgeMaxLegal = ageMaxLegal;
    // The popup reads its texts with instant, which gives back the bare key while translations are
    // not loaded, so it is opened through withTexts.
    if (this.errorAgeMaxLegal) withTexts(this.translate, () => void this.popupAgeMax());
  }

  private async popupAgeMax(): Promise<void> {
    const text = (name: string): string =>
      this.translate.instant(this.words(`membership.stepBeneficiary.ageMax.confirmPopup.${name}`));
    // The limit stands between two translated halves, joined by spaces: start, 18, end.
    const question = [text('question.start'), this.attachmentAgeMaxLegal, text('question.end')];
    const answers = { yes: text('yes'), no: text('no') };
    // Yes opens step 1. No keeps the user here and puts the focus on the first input of the list,
    // where the entries can be corrected.
    if (await this.ui.ask(text('title'), question.join(' '), answers)) await this.step.open(1);
    else focusInView(this.list().nativeElement.querySelector('input'));
  }
}
