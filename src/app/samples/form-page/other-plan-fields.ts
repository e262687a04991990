import { FormBuilder, Validators } from '@angular/forms';
import { ask, shownAnswers } from '@app/ui/forms/ask';

/** Each value with its rules. Who the insurer is, is asked of those alone who have another plan. */
export function otherPlanFields() {
  const form = new FormBuilder().nonNullable.group({
    hasOtherPlan: false,
    insurer: ['', Validators.required],
  });
  const { hasOtherPlan, insurer } = form.controls;
  const askQuestions = () => ask(insurer, hasOtherPlan.value);
  askQuestions();
  form.valueChanges.subscribe(askQuestions);
  return form;
}

/** What is sent, in the back office's own names. */
export function readOtherPlan(form: ReturnType<typeof otherPlanFields>) {
  const { hasOtherPlan, insurer } = shownAnswers(form);
  return { autreMutuelle: hasOtherPlan, organisme: insurer };
}
