import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { SessionRecord } from '@app/core/session/session-record';

/** An offer of a partner, or the broker's own contract for people who leave their company. */
export interface PartnerOffer {
  /** Last segment of its page's address. */
  id: string;
  title: string;
  /** May hold HTML. */
  accroche: string;
  imageUrlListe: string;
  /** Also for members of a partner network. */
  withNetwork: boolean;
}

const catalogue = [
  { id: 'assurance-animaux', texts: 'animaux', picture: 'animaux/animaux_1', withNetwork: false },
  { id: 'medelune', texts: 'medelune', picture: 'dashboard/medelune', withNetwork: true },
  { id: 'audika', texts: 'audika', picture: 'dashboard/audika', withNetwork: false },
];

@Injectable({ providedIn: 'root' })
export class OffersService {
  private readonly translate = inject(TranslateService);
  private readonly platform = inject(PlatformService);
  private readonly session = inject(SessionRecord);

  /** The offers that the member may see, in the current language. */
  getAll(): PartnerOffer[] {
    const isSandrel = this.platform.isSandrel();
    const seesPartners =
      !this.session.readSession().partnerId &&
      !this.platform.isBenefits() &&
      this.translate.getCurrentLang() !== 'en';
    return catalogue
      .filter(({ withNetwork }) => !isSandrel && (withNetwork || seesPartners))
      .map(({ id, texts, picture, withNetwork }) => ({
        id,
        title: this.translate.instant(`employeeArea.marketplace.${texts}.title`),
        accroche: this.translate.instant(`employeeArea.marketplace.${texts}.accroche`),
        imageUrlListe: `assets/images/${picture}.jpg`,
        withNetwork,
      }));
  }
}
