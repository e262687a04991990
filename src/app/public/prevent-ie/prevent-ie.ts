/*
 * Combines the closed frame, the language choice and translated texts into a page, and hands its
 * template the store pages of the phone app.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { Lang } from '@app/frame/lang/lang';
import { ClosedFrame } from '../closed-frame/closed-frame';

/** The browser is too old: names others, and the phone app. */
@Component({
  selector: 'quorvane-prevent-ie',
  imports: [ClosedFrame, Lang, TranslatePipe],
  templateUrl: './prevent-ie.html',
  styleUrl: './prevent-ie.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PreventIe {
  /**
   * Comes from the settings, so the store pages are changed there.
   */
  protected readonly stores = inject(SETTINGS).storePages;
}
