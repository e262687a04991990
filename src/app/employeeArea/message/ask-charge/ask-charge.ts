/*
 * Runs a request in two steps. The first form collects a stay; save sends it and, if the answer
 * names a hospital and carries no error label, keeps both in a private field. showDetails then
 * copies that pair into the details signal, which holds what the second step needs, so it has to
 * come after a save that returned true. The people on offer are worked out once, from the member
 * in the store and the teletransmission state.
 */
import { ChangeDetectionStrategy, Component, inject, output, signal } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import type { PickedDay } from '@app/core/reference/dates';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { selectMember } from '@app/records/store/user-slice';
import { DateField } from '@app/ui/date-field/date-field';
import { Field } from '@app/ui/field/field';
import { SendForm } from '@app/ui/forms/send-form';
import { TeletransmissionService } from '../../profile/teletransmission-service';
import { getAskChargeTypeList } from '../request-lists';
import { type RequestPerson, coveredPeople } from '../request-parts';
import { type HospitalStay, chargeRequest } from '../request-payloads';
import { RequestPersonSelect } from '../request-person-select';
import { type HospitalCoverInfo, RequestService } from '../request-service';
import { RequestSubmit } from '../request-submit';
import { RequestTypeSelect } from '../request-type-select';
import { ChargeDetails } from './charge-details';
import { entryDays } from './entry-days';
import { HospitalField } from './hospital-field';

/**
 * Asks that a hospital be paid directly: first the stay, which the back office answers with the
 * hospital's address, then what it takes to reach the hospital.
 */
@Component({
  selector: 'quorvane-ask-charge',
  imports: [
    ChargeDetails,
    DateField,
    Field,
    HospitalField,
    ReactiveFormsModule,
    RequestPersonSelect,
    RequestSubmit,
    RequestTypeSelect,
    SendForm,
    TranslatePipe,
  ],
  templateUrl: './ask-charge.html',
  styles: `
    form .notice {
      margin-bottom: 20px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AskCharge {
  readonly sent = output();

  private readonly requests = inject(RequestService);
  private readonly errors = inject(ErrorService);
  private readonly teletransmission = inject(TeletransmissionService);
  /**
   * Read once, at construction, and not followed afterwards. The assertion needs a member in the
   * store before this component is created.
   */
  private readonly member = inject(Store).selectSignal(selectMember)()!;
  /**
   * The stay as it was sent, with the hospital that the answer brought. It is kept apart from the
   * details signal, so that acceptance alone does not open the second step.
   */
  private accepted?: { stay: HospitalStay; hospital: HospitalCoverInfo };

  /**
   * This initializer calls a method that uses teletransmission and member, so it must stay below
   * those two fields.
   */
  protected readonly people = this.peopleWithTeletransmission();
  protected readonly types = getAskChargeTypeList();
  protected readonly days = entryDays();
  protected readonly askInChargeError = signal('');
  protected readonly details = signal<typeof this.accepted>(undefined);
  protected readonly form = inject(NonNullableFormBuilder).group({
    beneficiary: null as RequestPerson | null,
    startAt: null as PickedDay | null,
    hospitalNumber: '',
    type: '',
    numberEntrance: '',
  });

  /** Nobody, while the member's own is not active. */
  private peopleWithTeletransmission(): RequestPerson[] {
    const isActive = ({ teletransmission }: { teletransmission?: string }) =>
      this.teletransmission.isActive(teletransmission);
    // The member is tested first and decides for everyone. With an active member, the covered
    // people are then tested one by one, and a person whose own state is inactive is left out.
    return isActive(this.member.user) ? coveredPeople(this.member).filter(isActive) : [];
  }

  protected readonly save = async (): Promise<boolean> => {
    const value = this.form.getRawValue();
    // This copy is what gets sent and later kept as accepted, so the second step works with the
    // cleaned number and not with the field's text. The assertion relies on a day having been
    // picked before save runs.
    const stay = {
      ...value,
      startAt: value.startAt!,
      hospitalNumber: stripSpaces(value.hospitalNumber),
    };
    // The fields are locked while the request is under way and unlocked for success and refusal
    // alike, so that a refused stay can be corrected and sent again.
    this.form.disable();
    const result = await this.requests.saveRequest<HospitalCoverInfo | null>(
      'askcharge',
      chargeRequest(stay, [], this.member.user),
    );
    this.form.enable();
    if (!this.errors.isDone(result)) return false;
    const hospital = result.data;
    // Set on every answer that passes isDone: an empty text clears the message that an earlier
    // attempt left.
    this.askInChargeError.set(hospital?.context?.errorLabel ?? '');
    // A successful answer may still have a null body. It has no label to show, so the general
    // error is raised instead.
    if (!hospital) this.errors.httpError();
    if (!hospital || this.askInChargeError()) return false;
    this.accepted = { stay, hospital };
    return true;
  };

  /**
   * Locks the form again, since save has unlocked it: the stay on screen must remain the one that
   * was accepted.
   */
  protected showDetails(): void {
    this.form.disable();
    this.details.set(this.accepted);
  }
}
