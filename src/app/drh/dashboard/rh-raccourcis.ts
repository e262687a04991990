import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { UserService } from '@app/core/session/user-service';
import { shortcuts } from './shortcuts';

const pictures = '/assets/images/dashboard/';

/** The ways to what HR managers do most, and a picture that leads to the services. */
@Component({
  selector: 'quorvane-rh-raccourcis',
  imports: [RouterLink, TranslatePipe],
  templateUrl: './rh-raccourcis.html',
  styleUrl: './rh-raccourcis.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhRaccourcis {
  readonly brand = input('');
  /** The company has disability and death cover alone; the answer is still awaited. */
  readonly prevoyance = input(false);
  readonly loadPrevoyance = input(false);

  private readonly isBenefits = inject(UserService).isBenefitsHierarchy();
  private readonly langCurrent = inject(TranslateService).currentLang;

  protected readonly tiles = computed(() =>
    this.loadPrevoyance() ? [] : shortcuts(this.prevoyance(), this.isBenefits),
  );
  /** Its words are part of the picture. */
  protected readonly banner = computed(() => {
    const name =
      this.brand() === 'Sandrel'
        ? 'services_plus_sandrel'
        : this.isBenefits && 'visuel_services_plus_espace_rh_qb';
    return name && `${pictures}${name}${this.langCurrent() === 'en' ? '_en' : ''}.jpg`;
  });
}
