/*
 * Turns the offers held by the service into story cards, or shows one translated sentence when the
 * list is empty. The mapping sits in a computed, so it runs again only when a signal read on the
 * way has changed.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Page } from '@app/ui/page/page';
import { StoryCards } from '../story/story-cards';
import { OffersService } from './offers-service';

@Component({
  selector: 'quorvane-offers',
  imports: [Page, StoryCards, TranslatePipe],
  template: `
    <quorvane-page heading="employeeArea.offers.title">
      @if (cards().length) {
        <quorvane-story-cards [cards]="cards()" />
      } @else {
        <p class="card card-body soft">{{ 'employeeArea.offers.noResult' | translate }}</p>
      }
    </quorvane-page>
  `,
  styles: `
    p {
      padding-block: 48px;
      text-align: center;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Offers {
  private readonly service = inject(OffersService);

  /**
   * An offer with id 7 gets the route ['/mon-espace/offres', 7], the id being a segment of its
   * own. The title is used twice: as the card's title and as the picture's name.
   */
  protected readonly cards = computed(() =>
    this.service.getAll().map(({ id, title, accroche, imageUrlListe }) => ({
      id,
      route: ['/mon-espace/offres', id],
      picture: imageUrlListe,
      pictureName: title,
      title,
      teaser: accroche,
    })),
  );
}
