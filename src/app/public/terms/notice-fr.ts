/*
 * Renders the French notice on the data inherited from NoticeText, adding only the capital in
 * French format.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { NoticeText } from './notice-text';

@Component({
  selector: 'quorvane-notice-fr',
  templateUrl: './notice-fr.html',
  styleUrl: '../legal-text.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NoticeFr extends NoticeText {
  /**
   * French format separates thousands with no-break spaces, so the figure stays on one line.
   */
  protected readonly capital = this.company.capital.toLocaleString('fr-FR');
}
