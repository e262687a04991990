/*
 * Loads the contact details of a signed-in member and starts the click-to-call widget once they
 * are there. The details come through screenLoad, whose answer also decides when the widget may
 * start. Brand, benefits flag and benefits address are fixed when the component is created.
 */
import { ChangeDetectionStrategy, Component, afterRenderEffect, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { addressLines } from '@app/core/configuration/company';
import { SETTINGS } from '@app/core/configuration/settings';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { AssistancePhone } from '@app/ui/assistance-phone/assistance-phone';
import { ContactTile } from '@app/ui/contact-tile/contact-tile';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { clickToCall } from './click-to-call';
import { WaitingTimes } from './waiting-times';

/** How members reach the customer service of their contract. */
@Component({
  selector: 'quorvane-contact',
  imports: [AssistancePhone, ContactTile, ListState, Page, RouterLink, TranslatePipe, WaitingTimes],
  templateUrl: './contact.html',
  styleUrls: ['../../ui/contact-tile/contact-tiles.scss', './contact.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Contact {
  private readonly service = inject(EmployeeAreaUserService);
  private readonly platform = inject(PlatformService);
  protected readonly isSandrel = this.platform.isSandrel();
  protected readonly isBenefits = this.platform.isBenefits();
  protected readonly benefits = inject(SETTINGS).benefitsEntity;
  /**
   * Reads benefits, so it has to stay below that field.
   */
  protected readonly benefitsAddress = addressLines(this.benefits.address);
  /**
   * The request depends on no choice made on the screen, so its key is a constant.
   */
  protected readonly contact = screenLoad(
    () => 'all',
    () => this.service.getContactInfo(),
  );

  constructor() {
    // Has to be called here, where injection is allowed, and not inside the effect.
    const startClickToCall = clickToCall();
    // Runs after rendering, so the tiles that depend on the answer are in the page before the
    // script looks for the phone. Before the answer comes, the effect finds nothing and leaves the
    // widget alone.
    afterRenderEffect(() => {
      if (this.contact.answer()) startClickToCall();
    });
  }
}
