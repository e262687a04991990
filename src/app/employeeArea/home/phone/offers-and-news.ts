/*
 * Draws two picture tiles from a fixed list, one leading to the news and one to the offers. There
 * is no state and nothing to load. The pictures have an empty alt text because the caption beside
 * them already names the link.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { Page } from '@app/ui/page/page';

/** Where the phone's tab for offers and news leads: to the ones or to the others. */
@Component({
  selector: 'quorvane-offers-and-news',
  imports: [Page, RouterLink, TranslatePipe],
  template: `
    <quorvane-page heading="employeeArea.appMobile.title.offersAndNews">
      <div class="tiles">
        @for (tile of tiles; track tile.route) {
          <a class="card" [routerLink]="tile.route">
            <img [src]="tile.picture" alt="" />
            {{ tile.caption | translate }}
          </a>
        }
      </div>
    </quorvane-page>
  `,
  styleUrl: './offers-and-news.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OffersAndNews {
  /**
   * Captions are translation keys. The template tracks tiles by route, so a further tile needs a
   * route of its own.
   */
  protected readonly tiles = [
    {
      picture: '/assets/images/offre-et-actu/actu.jpg',
      caption: 'employeeArea.app.offers_and_news.news',
      route: '/mon-espace/nos-conseils',
    },
    {
      picture: '/assets/images/offre-et-actu/offre.jpg',
      caption: 'employeeArea.app.offers_and_news.offers',
      route: '/mon-espace/offres',
    },
  ];
}
