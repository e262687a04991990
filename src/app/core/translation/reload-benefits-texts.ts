import { inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '../configuration/environment';
import { PlatformService } from '../platform/platform-service';
import { TraductionService } from './traduction-service';

/**
 * Gives benefits members the texts of their edition, which the load before sign-in could not know.
 * For the constructor of what opens first after sign-in.
 */
export function reloadBenefitsTexts(): void {
  if (!inject(PlatformService).isBenefits()) return;
  const translate = inject(TranslateService);
  const lang = translate.getCurrentLang() ?? inject(ENVIRONMENT).defaultLang;
  inject(TraductionService)
    .getTranslation(lang)
    .subscribe({
      next: (texts) => translate.setTranslation(lang, texts),
      error: () => undefined, // The texts shown so far stay.
    });
}
