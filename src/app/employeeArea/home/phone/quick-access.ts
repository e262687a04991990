import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';

const documents = {
  icon: 'im-appareil_photo',
  label: 'employeeArea.app.dashboard.send_documents',
};
/** People abroad send their bills with country, currency and amount: they choose among their own requests. */
const forBenefits = [{ ...documents, route: '/mon-espace/mes-demandes' }];
/** The expatriates' edition has neither a network nor French hospitals. */
const forFrance = [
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
  { ...documents, route: '/mon-espace/mes-demandes/transmettre-un-justificatif' },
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
  protected readonly buttons = inject(PlatformService).isBenefits() ? forBenefits : forFrance;
}
