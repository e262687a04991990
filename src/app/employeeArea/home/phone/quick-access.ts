import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';

const forEverybody = {
  route: '/mon-espace/mes-demandes/transmettre-un-justificatif',
  icon: 'im-appareil_photo',
  label: 'employeeArea.app.dashboard.send_documents',
};
/** The expatriates' edition has neither a network nor French hospitals. */
const notForBenefits = [
  {
    route: '/mon-espace/professionnels-de-sante',
    icon: 'im-localisation',
    label: 'employeeArea.app.dashboard.health_professsionals',
  },
  {
    route: '/mon-espace/mes-demandes/demander-une-prise-en-charge',
    icon: 'im-hospitalisation',
    label: 'employeeArea.app.dashboard.request_hospital_cover',
  },
];

/** What members open the phone app for most often. */
@Component({
  selector: 'quorvane-app-quick-access',
  imports: [RouterLink, TranslatePipe],
  template: `
    @for (button of buttons; track button.route) {
      <a class="card" [routerLink]="button.route">
        <span [class]="'disc ' + button.icon" aria-hidden="true"></span>
        {{ button.label | translate }}
      </a>
    }
  `,
  styleUrl: './quick-access.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class QuickAccess {
  protected readonly buttons = inject(PlatformService).isBenefits()
    ? [forEverybody]
    : [...notForBenefits, forEverybody];
}
