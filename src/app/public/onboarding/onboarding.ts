/*
 * Supplies the slides of the presentation and handles its progress and its end. A change of
 * position can switch on the signal for the last slide; closing leads to the dashboard and, in the
 * phone app, first has the device store a time.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { PhoneBridge } from '@app/core/platform/phone-bridge';
import { PlatformService } from '@app/core/platform/platform-service';
import { Carousel } from '@app/ui/carousel/carousel';
import { Slide } from '@app/ui/carousel/slide';

/** Presents the phone app at the first sign-in on a device; it speaks French only. */
@Component({
  selector: 'quorvane-onboarding',
  imports: [Carousel, Slide],
  templateUrl: './onboarding.html',
  styleUrl: './onboarding.scss',
  host: { lang: 'fr' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Onboarding {
  private readonly platform = inject(PlatformService);
  private readonly phone = inject(PhoneBridge);
  private readonly router = inject(Router);

  /**
   * Has to stand after the platform and before the slides: field initialisers run from top to
   * bottom, and the first slide's text reads it.
   */
  private readonly brandName = this.platform.getBrandName();
  protected readonly brand = this.brandName.toLowerCase();
  protected readonly slides = [
    {
      img: 'login',
      title: 'Bienvenue !',
      content: `Mon Espace Santé ${this.brandName} est l’appli de votre complémentaire santé qui va vous faciliter la vie.`,
    },
    {
      img: 'remb',
      title: 'Remboursements',
      content: 'Consultez vos derniers remboursements en temps réel.',
    },
    {
      img: 'facture',
      title: 'Envoi de vos documents',
      content: 'Envoyez la photo de vos factures pour être remboursé plus vite.',
    },
    {
      img: 'hospi',
      title: 'Séjour à l’hôpital',
      content: 'Demandez votre prise en charge hospitalière en quelques clics.',
    },
    {
      img: 'ctp',
      title: 'Carte de tiers-payant',
      content: 'Présentez votre carte de tiers-payant aux professionnels de santé.',
    },
  ];
  /** Stays true when people go back from the last slide. */
  protected readonly lastSlide = signal(false);

  /**
   * Positions count from 0, so with five slides only position 4 sets the signal. Other positions
   * leave it as it is.
   */
  protected onChanged(position: number): void {
    if (position === this.slides.length - 1) this.lastSlide.set(true);
  }

  /**
   * The storing is started but not awaited, so a slow phone does not hold up the navigation.
   */
  protected closeOnboarding(): void {
    if (this.platform.isAppMobile()) this.setFirstMobileConnection();
    void this.router.navigateByUrl('/mon-espace/tableau-de-bord');
  }

  /** A phone that refuses shows the presentation once more, which is no reason to stop anybody. */
  private setFirstMobileConnection(): void {
    // The value is the current time in milliseconds, as text. The catch keeps a refusal from
    // ending as an unhandled rejection.
    this.phone.setSecret('firstMobileConnectionBis', String(Date.now())).catch(() => undefined);
  }
}
