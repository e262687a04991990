/*
 * Shows the Medelune story in French with two documents to read, a button to join and the contacts
 * from the settings. Both the document links and the button build their address through
 * documentRoute, which adds the ending of the current edition, so the three cannot point to
 * different editions. They open in a new tab, which leaves this page where it is.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { PlatformService } from '@app/core/platform/platform-service';
import { Page } from '@app/ui/page/page';
import { Story } from '../story/story';
import { MedeluneFrench } from './medelune-french';
import { OfferContacts } from './offer-contacts';

/** The same contract as the Medelune page, with its documents to read and to sign. */
@Component({
  selector: 'quorvane-optic',
  imports: [MedeluneFrench, OfferContacts, Page, RouterLink, Story, TranslatePipe],
  template: `
    <quorvane-page heading="Optic">
      <quorvane-story
        [heading]="'employeeArea.medelune.mainTitle' | translate"
        picture="assets/images/medelune/visuel_header.jpg"
      >
        <quorvane-medelune-french>
          <div quote>
            @for (link of links; track link.slug) {
              <div>
                <a class="btn btn-link" [routerLink]="documentRoute(link.slug)" target="_blank">{{
                  link.label
                }}</a>
              </div>
            }
          </div>
        </quorvane-medelune-french>
        <p class="actions">
          <a
            class="btn btn-primary"
            lang="fr"
            [routerLink]="documentRoute('medelune_ba')"
            target="_blank"
          >
            J’adhère à Medelune
          </a>
        </p>
        <quorvane-offer-contacts lang="fr" [phone]="contacts.phone" [email]="contacts.email" />
      </quorvane-story>
    </quorvane-page>
  `,
  styleUrl: './offer.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Optic {
  /**
   * Settled once, when the component is created. Outside Sandrel the ending is empty and the slugs
   * stay as they are.
   */
  private readonly edition = inject(PlatformService).isSandrel() ? '_sandrel' : '';
  protected readonly contacts = inject(SETTINGS).company.individualContract;
  /**
   * Slugs are written without the edition's ending, as documentRoute adds it. The template also
   * tracks the links by slug, so each must be unique.
   */
  protected readonly links = [
    { label: 'Je découvre Medelune >', slug: 'medelune_plaquette' },
    { label: 'Je découvre les tarifs >', slug: 'medelune_tarif' },
  ];

  /**
   * On Sandrel 'medelune_tarif' gives ['/mon-espace/pdf', 'medelune_tarif_sandrel'], elsewhere
   * ['/mon-espace/pdf', 'medelune_tarif'].
   */
  protected documentRoute(slug: string): string[] {
    return ['/mon-espace/pdf', slug + this.edition];
  }
}
