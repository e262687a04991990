import { ChangeDetectionStrategy, Component, afterRenderEffect, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { addressLines } from '@app/core/configuration/company';
import { SETTINGS } from '@app/core/configuration/settings';
import { screenLoad } from '@app/core/load/screen-load';
import { EmployeeAreaUserService } from '@app/core/member/employee-area-user-service';
import { PlatformService } from '@app/core/platform/platform-service';
import { AssistancePhone } from '@app/shell/assistance-phone/assistance-phone';
import { ListState } from '@app/shell/list-state/list-state';
import { Page } from '@app/shell/page/page';
import { clickToCall } from './click-to-call';
import { ContactTile } from '@app/shell/contact-tile/contact-tile';
import { WaitingTimes } from './waiting-times';

/** How members reach the customer service of their contract. */
@Component({
  selector: 'quorvane-contact',
  imports: [AssistancePhone, ContactTile, ListState, Page, RouterLink, TranslatePipe, WaitingTimes],
  templateUrl: './contact.html',
  styleUrls: ['../../shell/contact-tile/contact-tiles.scss', './contact.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Contact {
  private readonly service = inject(EmployeeAreaUserService);
  private readonly platform = inject(PlatformService);
  protected readonly isSandrel = this.platform.isSandrel();
  protected readonly isBenefits = this.platform.isBenefits();
  protected readonly benefits = inject(SETTINGS).benefitsEntity;
  protected readonly benefitsAddress = addressLines(this.benefits.address);
  protected readonly contact = screenLoad(
    () => 'all',
    () => this.service.getContactInfo(),
  );

  constructor() {
    const startClickToCall = clickToCall();
    afterRenderEffect(() => {
      if (this.contact.answer()) startClickToCall();
    });
  }
}
