/*
 * Lists how to ask about an offer: a phone link if there is a number, and an e-mail link in every
 * case.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** Whom to ask about an offer. */
@Component({
  selector: 'quorvane-offer-contacts',
  template: `
    <h3>{{ heading() }}</h3>
    <ul>
      @if (phone(); as phone) {
        <li>
          <span class="im-telephone"></span><a [href]="'tel:' + phone">{{ phone }}</a>
        </li>
      }
      <li>
        <span class="im-email"></span><a [href]="'mailto:' + email()">{{ email() }}</a>
      </li>
    </ul>
  `,
  styleUrl: './offer-contacts.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OfferContacts {
  /**
   * Shown as it stands, not translated: a host in another language has to pass its own text.
   */
  readonly heading = input('Pour tout renseignement complémentaire, contactez-nous :');
  /**
   * Empty leaves out the whole entry, icon included.
   */
  readonly phone = input('');
  readonly email = input.required<string>();
}
