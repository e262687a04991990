import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  afterNextRender,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { Footer } from '../footer/footer';
import { HeaderOnline } from '../header-online/header-online';
import { HelpButton } from '../help-button/help-button';

/**
 * What every screen of the member area stands in: header, title, its own content, footer, help.
 *
 *     <quorvane-page-frame heading="employeeArea.refund.mainTitle">...</quorvane-page-frame>
 */
@Component({
  selector: 'quorvane-page-frame',
  imports: [Footer, HeaderOnline, HelpButton, TranslatePipe],
  templateUrl: './page-frame.html',
  styleUrl: './page-frame.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PageFrame {
  /** A translation key. The phone app's header has titles of its own. */
  readonly heading = input.required<string>();

  private readonly main = viewChild.required<ElementRef<HTMLElement>>('main');
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();

  constructor() {
    // The link that led here is gone with its page: the keyboard goes on from the new content.
    if (!inject(Router).navigated) return;
    afterNextRender(() => this.main().nativeElement.focus({ preventScroll: true }));
  }
}
