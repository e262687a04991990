import { ChangeDetectionStrategy, Component } from '@angular/core';
import { BrandLogo } from '../brand-logo/brand-logo';
import { Lang } from '../lang/lang';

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
