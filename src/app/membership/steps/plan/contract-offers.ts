import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { AppConstants } from '@app/core/reference/app-constants';
import { type ContractProduct, ContractService } from '@app/core/reference/contract-service';
import { numberFormat } from '@app/core/reference/numbers';
import { Field } from '@app/ui/field/field';
import { RichText } from '@app/ui/rich-text/rich-text';

/** The company's plans to choose from, each with what it costs the family. */
@Component({
  selector: 'quorvane-contract-offers',
  imports: [Field, ReactiveFormsModule, RichText, TranslatePipe],
  templateUrl: './contract-offers.html',
  styleUrl: './contract-offers.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContractOffers {
  readonly offers = input.required<ContractProduct[]>();
  readonly control = input.required<FormControl<ContractProduct['idProduit']>>();
  /** In place of the prices, when they are not those of the family on the screen. A translation key. */
  readonly pending = input('');
  readonly hiddenPrices = input(false);

  private readonly contracts = inject(ContractService);

  protected price({ montant }: ContractProduct): string {
    return montant > 0 ? numberFormat(montant / 100, 2) : '';
  }

  protected isMonthly({ frequence }: ContractProduct): boolean {
    return frequence === AppConstants.CONTRACT_FREQUENCE_MONTHLY;
  }

  protected frequency({ frequence }: ContractProduct): string {
    return this.contracts.getFrequence(frequence);
  }
}
