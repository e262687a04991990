import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  inject,
  signal,
} from '@angular/core';
import { FoldingBlock } from '@app/shell/folding-block/folding-block';
import { RequestFrame } from '../request-frame';
import type { Termination } from '../request-payloads';
import { StepOneCancelContract } from './step-one-cancel-contract';
import { StepThreeCancelContract } from './step-three-cancel-contract';
import { StepTwoCancelContract } from './step-two-cancel-contract';

/** The termination of a contract: its conditions, the wish, and the member's consent to what is sent. */
@Component({
  selector: 'quorvane-cancel-contract',
  imports: [
    FoldingBlock,
    RequestFrame,
    StepOneCancelContract,
    StepThreeCancelContract,
    StepTwoCancelContract,
  ],
  templateUrl: './cancel-contract.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CancelContract {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);

  protected readonly openSteps = [signal(true), signal(false), signal(false)];
  protected readonly hasReadConditions = signal(false);
  protected readonly stepTwoFormDatas = signal<Termination | null>(null);

  protected changeStep(from: number, to: number): void {
    this.openSteps[from].set(false);
    this.openSteps[to].set(true);
    // The button that had the focus is folded away.
    const focus = () => this.host.querySelectorAll('summary')[to].focus();
    afterNextRender({ read: focus }, { injector: this.injector });
  }
}
