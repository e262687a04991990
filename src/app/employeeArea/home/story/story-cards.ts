/*
 * Draws a list of cards, each with an optional picture, a title that links to the card's route,
 * and a teaser. It keeps no state of its own: the host passes the cards in, and the title is bound
 * as HTML.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { RichText } from '@app/ui/rich-text/rich-text';
import type { StoryCard } from './story-card';

/** Articles or offers side by side, each one link to its page. */
@Component({
  selector: 'quorvane-story-cards',
  imports: [RichText, RouterLink],
  template: `
    <ul>
      @for (card of cards(); track card.id) {
        <li class="card">
          @if (card.picture) {
            <img [src]="card.picture" [alt]="card.pictureName" [title]="card.pictureName" />
          }
          <div class="text">
            <h2><a [routerLink]="card.route" [innerHTML]="card.title"></a></h2>
            <quorvane-rich-text [html]="card.teaser" />
          </div>
        </li>
      }
    </ul>
  `,
  styleUrl: './story-cards.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StoryCards {
  /**
   * Ids must be unique within the array, since the template tracks by them. Pass a new array to
   * change the list: under OnPush, altering the old one goes unnoticed.
   */
  readonly cards = input.required<readonly StoryCard[]>();
}
