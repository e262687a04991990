import { ChangeDetectionStrategy, Component } from '@angular/core';
import { Lang } from '../lang/lang';
import { BrandLogo } from '../logos/brand-logo';

/** Top of the public pages. */
@Component({
  selector: 'quorvane-header-offline',
  imports: [BrandLogo, Lang],
  template: `
    <header id="header-employee-area">
      <quorvane-brand-logo />
      <quorvane-lang />
    </header>
  `,
  styleUrl: './header-offline.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HeaderOffline {}
