/*
 * Shows the conditions of a termination and reports through an output that the member goes on; it
 * keeps no state of its own.
 */
import { ChangeDetectionStrategy, Component, output } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { EDIT_PROFILE_SLUG } from '@app/core/reference/app-constants';
import { LinkLivretGarantie } from '../../profile/contract/link-livret-garantie';
import { requestsAddress } from '../request-address';

/** On which conditions a contract can be terminated. */
@Component({
  selector: 'quorvane-step-one-cancel-contract',
  imports: [LinkLivretGarantie, RouterLink, TranslatePipe],
  templateUrl: './step-one-cancel-contract.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepOneCancelContract {
  readonly confirmStep = output();

  /**
   * Ends with a dot, so that the name of a text can be appended directly.
   */
  protected readonly texts = 'employeeArea.message.cancelcontract.stepone.';
  /**
   * Route segments in order: the address of the requests, then the slug of the change form.
   */
  protected readonly contractRequest = [requestsAddress, EDIT_PROFILE_SLUG];
}
