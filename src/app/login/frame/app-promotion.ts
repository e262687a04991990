import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { SETTINGS } from '@app/core/configuration/settings';

/** Invites members to the phone app of their brand. */
@Component({
  selector: 'quorvane-app-promotion',
  imports: [TranslatePipe],
  templateUrl: './app-promotion.html',
  styleUrl: './app-promotion.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppPromotion {
  private readonly translate = inject(TranslateService);
  private readonly brand = inject(ENVIRONMENT).brand;
  protected readonly isSandrel = this.brand === 'sandrel';
  protected readonly stores = inject(SETTINGS).storePages;
  /** The pictures hold text: there is one for each language. */
  protected readonly pictures = computed(() => {
    const language = this.translate.currentLang() === 'en' ? 'en' : 'fr';
    const folder = '/assets/images/login';
    return {
      app: `${folder}/boost_appli_meq_salarie_${language}${this.isSandrel ? '_sandrel' : ''}.png`,
      appStore: `${folder}/btn_appstore_${language}.png`,
      googlePlay: `${folder}/btn_googleplay_${language}.png`,
    };
  });
}
