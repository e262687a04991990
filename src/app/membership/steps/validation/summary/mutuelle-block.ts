/*
 * Presents the chosen product in a summary card, from inputs that the parent supplies. The product
 * is optional and may be undefined, whereas the user is required, and the contract held there
 * gives the payment frequency through `ContractService`.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { type ContractProduct, ContractService } from '@app/core/reference/contract-service';
import type { MembershipUser } from '@app/records/enrolment/membership-user';
import { readerWords } from '../../../step/reader-words';
import { SummaryCard } from './summary-card';

/** The chosen product and its price. */
@Component({
  selector: 'quorvane-mutuelle-block',
  imports: [SummaryCard, TranslatePipe],
  templateUrl: './mutuelle-block.html',
  styleUrl: './mutuelle-block.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MutuelleBlock {
  readonly user = input.required<MembershipUser>();
  readonly employeeId = input.required<string>();
  /** Its name is all that shows: the price is the one that was agreed to. */
  readonly contract = input<Pick<ContractProduct, 'libelle'>>();
  readonly loadingProduct = input(false);
  readonly hiddenPrices = input(false);

  private readonly contracts = inject(ContractService);
  protected readonly words = readerWords();

  /**
   * Reads the user at the time of the call, so a new `user` input is taken into account without a
   * stored copy.
   */
  protected frequency(): string {
    return this.contracts.getFrequence(this.user().contract.frequence);
  }
}
