import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/**
 * A question that opens its answer. Several stand one under the other in a `card-body`.
 *
 *     <quorvane-question text="Quand serai-je remboursé ?"><p>Sous 48 heures.</p></quorvane-question>
 */
@Component({
  selector: 'quorvane-question',
  template: `
    <details>
      <summary>{{ text() }}</summary>
      <div class="answer"><ng-content /></div>
    </details>
  `,
  styleUrl: './question.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Question {
  readonly text = input.required<string>();
}
