import { ChangeDetectionStrategy, Component, input, linkedSignal, output } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import type { PersonContact } from '@app/records/enrolment/membership-user';
import type { SignatureChannel } from '../signature/signature-service';

export interface SignTypePopupData {
  contact: Pick<PersonContact, 'mobileCountry' | 'mobileFormatted' | 'email'>;
  /** Which form the telephone number and the e-mail address are corrected in. */
  type: 'membership' | 'dispense';
  /** Chosen at first. */
  signType: SignatureChannel;
}

const forms = {
  membership: '/espace-adhesion/etape/mon-identite',
  dispense: '/dispense/mes-informations',
};

/** Asks how the code for the signature should come. To be opened by `SignatureChannelService`. */
@Component({
  selector: 'quorvane-step-validation-popup',
  imports: [RouterLink, TranslatePipe],
  templateUrl: './step-validation-popup.html',
  styleUrl: './step-validation-popup.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepValidationPopup {
  readonly obj = input.required<SignTypePopupData>();
  /** Nothing when the person gave up. */
  readonly closed = output<SignatureChannel | null>();

  protected readonly signOptions: SignatureChannel[] = ['SMS', 'EMAIL'];
  protected readonly signType = linkedSignal(() => this.obj().signType);
  protected readonly forms = forms;
}
