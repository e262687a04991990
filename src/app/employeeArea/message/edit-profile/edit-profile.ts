/*
 * Asks for one kind of change and shows the questions that this kind needs. The type control is
 * the centre: each change of it, by hand or from the address, runs askQuestions, which switches
 * the other controls on or off and returns the rules kept in a signal. On saving, the answers go
 * either to the teletransmission call or to the general requests, depending on the type.
 */
import {
  ChangeDetectionStrategy,
  Component,
  type OnChanges,
  type SimpleChanges,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { EDIT_PROFILE_SLUG } from '@app/core/reference/app-constants';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { selectMember } from '@app/records/store/user-slice';
import { Bank } from '@app/ui/bank/bank';
import { Field } from '@app/ui/field/field';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { ask, shownAnswers } from '@app/ui/forms/ask';
import { SendForm } from '@app/ui/forms/send-form';
import { RequestFiles } from '../request-files';
import { getEditProfileTypeList } from '../request-lists';
import { type RequestPerson, coveredPeople } from '../request-parts';
import { changeRequest, teletransmissionRequest } from '../request-payloads';
import { RequestPersonSelect } from '../request-person-select';
import { RequestService } from '../request-service';
import { RequestSubmit } from '../request-submit';
import { RequestTypeSelect, typeNamed } from '../request-type-select';
import { editProfileHelp } from './edit-profile-help';
import { type EditProfileRules, editProfileRules } from './edit-profile-rules';

const { minLength, required } = Validators;

/** Asks for a change of contract, of the people covered, of teletransmission or of a bank account. */
@Component({
  selector: 'quorvane-edit-profile',
  imports: [
    Bank,
    Field,
    ReactiveFormsModule,
    RequestFiles,
    RequestPersonSelect,
    RequestSubmit,
    RequestTypeSelect,
    SendForm,
    TranslatePipe,
  ],
  templateUrl: './edit-profile.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EditProfile implements OnChanges {
  /** The type that the address names, and the person whose teletransmission is to change. */
  readonly secondSlug = input<string>();
  /**
   * Compared with the first names of the people covered to preselect one of them.
   */
  readonly firstname = input<string>();
  /** The employer's HR department handles these changes: they cannot be asked for here. */
  readonly beneficiaryRegimeDrhManagement = input<boolean>();
  readonly sent = output();

  private readonly requests = inject(RequestService);
  private readonly memberService = inject(EmployeeAreaUserService);
  private readonly errors = inject(ErrorService);
  private readonly isBenefits = inject(PlatformService).isBenefits();
  /**
   * Read once, at creation, so the member has to be in the store before this form opens.
   */
  private readonly member = inject(Store).selectSignal(selectMember)()!;
  private readonly builder = inject(NonNullableFormBuilder);

  protected readonly slug = EDIT_PROFILE_SLUG;
  protected readonly types = getEditProfileTypeList(this.isBenefits);
  /**
   * The type starts empty, which has no exceptions and so gets the usual rules.
   */
  protected readonly form = this.builder.group({
    type: '',
    object: ['', required],
    beneficiary: null as RequestPerson | null,
    description: ['', [required, minLength(20)]],
    bank: this.builder.group({
      country: '',
      institution: '',
      bankNumber: '',
      bic: '',
      currency: '',
    }),
    files: [[] as RequestAttachment[]],
  });

  /**
   * Has to stay below the form and isBenefits: fields are initialised in order, and askQuestions
   * uses both. This first call also sets the controls up before any type is chosen.
   */
  protected readonly rules = signal(this.askQuestions());

  constructor() {
    // A control emits before its group has updated its value, so askQuestions reads the type from
    // the control and not from form.value.
    this.form.controls.type.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.rules.set(this.askQuestions()));
  }

  /**
   * Fills in the type and the person that the address names, at first and whenever either changes.
   */
  ngOnChanges({ secondSlug, firstname }: SimpleChanges<EditProfile>): void {
    const type = this.secondSlug();
    // A change of beneficiaryRegimeDrhManagement alone also arrives here; going on would overwrite
    // a type chosen by hand.
    if (!type || !(secondSlug || firstname)) return;
    const { controls } = this.form;
    // The type goes first: setting it runs askQuestions at once, so whether a person is asked for
    // is settled before one is filled in.
    controls.type.setValue(typeNamed(type, this.types));
    const named = coveredPeople(this.member).find(
      ({ civility }) => civility.firstname === this.firstname(),
    );
    // Without a match the present choice stays.
    if (named) controls.beneficiary.setValue(named);
  }

  protected help() {
    return editProfileHelp[this.form.controls.type.value];
  }

  /** Another kind of change takes off the screen what it does not need; what stays there keeps its answer. */
  private askQuestions(): EditProfileRules {
    // Works on the controls directly and changes no answer itself; the group of bank fields is
    // switched as a whole.
    const { type, object, beneficiary, description, bank, files } = this.form.controls;
    const rules = editProfileRules(type.value, this.isBenefits);
    ask(object, rules.hasObject);
    ask(beneficiary, rules.hasPerson);
    ask(description, rules.hasDescription);
    ask(bank, rules.hasBankForm);
    // Depends on the bank form and not on filesIsRequired: TELETRANSMISSION_DESACTIVER does not
    // require documents, yet they can still be added.
    if (rules.hasBankForm) files.disable();
    else files.enable();
    return rules;
  }

  protected readonly save = async (): Promise<boolean> => {
    // A disabled control is missing from form.value, so a change of bank account gets an empty
    // list, even if files were added under another type.
    const { files = [] } = this.form.value;
    const value = { ...shownAnswers(this.form), files };
    const { user } = this.member;
    // Covers both TELETRANSMISSION_ACTIVER and TELETRANSMISSION_DESACTIVER, which go through the
    // member service and not through saveRequest.
    if (value.type.startsWith('TELETRANSMISSION_')) {
      const body = teletransmissionRequest(value, user);
      return this.errors.isDone(await this.memberService.updateTeletransmission(body));
    }
    // The category tells the service which platform's kind of request this is; the body is built
    // the same way for both.
    const category = this.isBenefits ? 'editprofilebenefits' : 'editprofile';
    return this.errors.isDone(
      await this.requests.saveRequest(category, changeRequest(value, user)),
    );
  };
}
