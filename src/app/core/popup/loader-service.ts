import { DOCUMENT, Injectable, inject } from '@angular/core';
import { LoadingController } from '@ionic/angular';
import { TranslateService } from '@ngx-translate/core';

/** The spinner over the page while a call runs. */
@Injectable({ providedIn: 'root' })
export class LoaderService {
  private readonly overlays = inject(LoadingController);
  private readonly translate = inject(TranslateService);
  private readonly document = inject(DOCUMENT);

  /** Runs the work under a spinner that leaves with it, whichever way it ends. */
  async withLoader<Result>(work: () => Promise<Result>, duration?: number): Promise<Result> {
    const shown = this.show(duration);
    try {
      return await work();
    } finally {
      void shown.then(() => this.hide());
    }
  }

  /** The spinner closes by itself after `duration` milliseconds. */
  async show(duration = 5000): Promise<void> {
    const overlay = await this.overlays.create({
      duration,
      spinner: 'lines-sharp',
      // Whoever is typing, or reading a field, stays there.
      cssClass: ['custom-loader', 'ion-disable-focus-trap'],
      keyboardClose: false,
      htmlAttributes: { 'aria-label': this.translate.instant('Chargement...') },
    });
    await overlay.present();
  }

  /** Removes every spinner. Looks a little later, so that one still on its way goes as well. */
  hide(): void {
    const check = setInterval(() => {
      if (this.document.querySelector('.loading-wrapper')) {
        void this.overlays.getTop().then((overlay) => overlay?.dismiss());
      } else {
        clearInterval(check);
      }
    }, 300);
  }
}
