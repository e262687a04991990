import {
  ChangeDetectionStrategy,
  Component,
  type OnChanges,
  type SimpleChanges,
  inject,
  input,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { distinctUntilChanged } from 'rxjs';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { EDIT_PROFILE_SLUG } from '@app/core/reference/app-constants';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { selectMember } from '@app/records/store/user-slice';
import { Bank } from '@app/ui/bank/bank';
import { Field } from '@app/ui/field/field';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { SendForm } from '@app/ui/forms/send-form';
import { RequestFiles } from '../request-files';
import { RequestFrame } from '../request-frame';
import { getEditProfileTypeList } from '../request-lists';
import { type RequestPerson, coveredPeople } from '../request-parts';
import { changeRequest, teletransmissionRequest } from '../request-payloads';
import { RequestPersonSelect } from '../request-person-select';
import { RequestService } from '../request-service';
import { RequestSubmit } from '../request-submit';
import { RequestTypeSelect, typeNamed } from '../request-type-select';
import { editProfileHelp } from './edit-profile-help';
import { editProfileRules } from './edit-profile-rules';

/** Asks for a change of contract, of the people covered, of teletransmission or of a bank account. */
@Component({
  selector: 'quorvane-edit-profile',
  imports: [
    Bank,
    Field,
    ReactiveFormsModule,
    RequestFiles,
    RequestFrame,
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
  readonly firstName = input<string>();
  /** The employer's HR department handles these changes: they cannot be asked for here. */
  readonly beneficiaryRegimeDrhManagement = input<boolean>();

  private readonly requests = inject(RequestService);
  private readonly memberService = inject(EmployeeAreaUserService);
  private readonly errors = inject(ErrorService);
  private readonly isBenefits = inject(PlatformService).isBenefits();
  private readonly member = inject(Store).selectSignal(selectMember)()!;
  private readonly builder = inject(NonNullableFormBuilder);

  protected readonly slug = EDIT_PROFILE_SLUG;
  protected readonly types = getEditProfileTypeList(this.isBenefits);
  protected readonly form = this.builder.group({
    type: '',
    object: '',
    beneficiary: null as RequestPerson | null,
    description: '',
    bank: this.builder.group({
      country: '',
      institution: '',
      bankNumber: '',
      bic: '',
      currency: '',
    }),
    files: [[] as RequestAttachment[]],
  });

  constructor() {
    this.form.controls.type.valueChanges
      .pipe(distinctUntilChanged(), takeUntilDestroyed())
      .subscribe(() => this.startAnew());
  }

  ngOnChanges({ secondSlug, firstName }: SimpleChanges<EditProfile>): void {
    const type = this.secondSlug();
    if (!type || !(secondSlug || firstName)) return;
    const { controls } = this.form;
    controls.type.setValue(typeNamed(type, this.types));
    const named = coveredPeople(this.member).find(
      ({ civility }) => civility.firstname === this.firstName(),
    );
    if (named) controls.beneficiary.setValue(named);
  }

  protected rules() {
    return editProfileRules(this.form.controls.type.value, this.isBenefits);
  }

  protected help() {
    return editProfileHelp[this.form.controls.type.value];
  }

  /** What was written about one kind of change says nothing of another; documents may serve again. */
  private startAnew(): void {
    const { object, beneficiary, description } = this.form.controls;
    for (const control of [object, beneficiary, description]) control.reset();
  }

  protected readonly save = async (): Promise<boolean> => {
    const value = this.form.getRawValue();
    const { user } = this.member;
    if (value.type.startsWith('TELETRANSMISSION_')) {
      const body = teletransmissionRequest(value, user);
      return this.errors.isDone(await this.memberService.updateTeletransmission(body));
    }
    const category = this.isBenefits ? 'editprofilebenefits' : 'editprofile';
    return this.errors.isDone(
      await this.requests.saveRequest(category, changeRequest(value, user)),
    );
  };
}
