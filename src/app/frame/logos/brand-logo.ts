import {
  ChangeDetectionStrategy,
  Component,
  booleanAttribute,
  computed,
  inject,
  input,
} from '@angular/core';
import { PlatformService } from '@app/core/platform/platform-service';

const mainLogo = {
  src: '/assets/images/header/logo.png',
  alt: 'QUORVANE - Courtier en Assurances',
  width: 192,
};
const sandrelLogo = {
  src: '/assets/images/header/sandrel-logo.png',
  alt: "SANDREL - Solutions d'assurances",
  width: 160,
};

/** The logo of the running build's brand. */
@Component({
  selector: 'quorvane-brand-logo',
  template: '<img [src]="logo().src" [alt]="logo().alt" [width]="logo().width" height="40" />',
  styleUrl: './brand-logo.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BrandLogo {
  /** The main brand's, whichever is running. */
  readonly mainBrand = input(false, { transform: booleanAttribute });

  private readonly isSandrel = inject(PlatformService).isSandrel();
  protected readonly logo = computed(() =>
    this.isSandrel && !this.mainBrand() ? sandrelLogo : mainLogo,
  );
}
