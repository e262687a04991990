/*
 * Displays sections that the caller has already built and filtered, so the component itself does
 * not decide which lines apply to a person; its template gets `words` for the keys.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { readerWords } from '../../../step/reader-words';
import type { SummarySection } from './summary-section';

/** The subjects of a person, one below the other. */
@Component({
  selector: 'quorvane-summary-sections',
  imports: [TranslatePipe],
  templateUrl: './summary-sections.html',
  styleUrl: './summary-sections.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SummarySections {
  readonly sections = input.required<SummarySection[]>();

  protected readonly words = readerWords();
}
