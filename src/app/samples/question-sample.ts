/*
 * Shows two questions in one card. The question goes in as a text input and its answer as markup
 * between the tags, so the class needs no state.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { Question } from '@app/ui/question/question';

@Component({
  selector: 'quorvane-question-sample',
  imports: [Question],
  template: `
    <h2>Questions</h2>
    <div class="card card-body">
      <quorvane-question text="Quand serai-je remboursé ?"
        ><p>Sous 48 heures.</p></quorvane-question
      >
      <quorvane-question text="Où trouver ma carte ?"
        ><p>Sur la page d’accueil.</p></quorvane-question
      >
    </div>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class QuestionSample {}
