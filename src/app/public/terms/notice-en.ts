/*
 * Renders the English notice on the data inherited from NoticeText, adding only the capital in
 * British format.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { NoticeText } from './notice-text';

@Component({
  selector: 'quorvane-notice-en',
  templateUrl: './notice-en.html',
  styleUrl: '../legal-text.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NoticeEn extends NoticeText {
  /**
   * A number such as 1234567 becomes '1,234,567'.
   */
  protected readonly capital = this.company.capital.toLocaleString('en-GB');
}
