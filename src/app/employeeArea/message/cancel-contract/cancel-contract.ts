/*
 * Holds what the three steps of a termination share: whether the conditions were read, and the
 * termination as step two confirmed it. The steps themselves do the asking and the sending.
 */
import { ChangeDetectionStrategy, Component, output, signal } from '@angular/core';
import { FoldingBlock } from '@app/ui/folding-block/folding-block';
import type { Termination } from '../request-payloads';
import { StepOneCancelContract } from './step-one-cancel-contract';
import { StepThreeCancelContract } from './step-three-cancel-contract';
import { StepTwoCancelContract } from './step-two-cancel-contract';

/** The termination of a contract: its conditions, the wish, and the member's consent to what is sent. */
@Component({
  selector: 'quorvane-cancel-contract',
  imports: [FoldingBlock, StepOneCancelContract, StepThreeCancelContract, StepTwoCancelContract],
  templateUrl: './cancel-contract.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CancelContract {
  readonly sent = output();

  protected readonly hasReadConditions = signal(false);
  /**
   * Null means that nothing is confirmed: step two goes back to null on any change, and step three
   * refuses to send then.
   */
  protected readonly stepTwoFormDatas = signal<Termination | null>(null);
}
