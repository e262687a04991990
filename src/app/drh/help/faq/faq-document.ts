import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A line that stands out below an answer: a document, or whom to call. */
@Component({
  selector: 'quorvane-faq-document',
  template: `
    <span class="im-document"></span>
    @if (file()) {
      <a [href]="'assets/docs_rh/' + file()" [attr.target]="isForm() ? null : '_blank'">{{
        label()
      }}</a>
    } @else {
      {{ label() }}
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 8px;
      min-height: 44px;
    }

    span {
      color: var(--brand);
      font-size: 20px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FaqDocument {
  readonly label = input.required<string>();
  readonly file = input('');

  /** A form to fill in is saved, and needs no page of its own. */
  protected isForm(): boolean {
    return this.file().endsWith('.docx');
  }
}
