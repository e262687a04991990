import { ChangeDetectionStrategy, Component, ViewEncapsulation, input } from '@angular/core';

/**
 * HTML that the back office publishes. It runs nothing, and looks like the rest of the space whatever
 * colours, fonts and sizes were pasted into it.
 */
@Component({
  selector: 'quorvane-rich-text',
  template: '',
  styleUrl: './rich-text.scss',
  host: { '[innerHTML]': 'html()' },
  // What is inserted has no marks of this component.
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RichText {
  readonly html = input.required<string>();
}
