import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { Page } from '@app/ui/page/page';
import { FaqBenefits } from './faq-benefits';
import { FaqNormal } from './faq-normal';

/** Help for members. HR managers open it in their own space, to see what their employees see. */
@Component({
  selector: 'quorvane-faq',
  imports: [FaqBenefits, FaqNormal, Page],
  template: `
    <quorvane-page heading="employeeArea.faq.mainTitle">
      @if (isBenefits) {
        <quorvane-faq-benefits />
      } @else {
        <quorvane-faq-normal />
      }
    </quorvane-page>
  `,
  styles: ':host { display: block; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Faq {
  protected readonly isBenefits = inject(PlatformService).isBenefits();
}
