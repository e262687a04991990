/*
 * Checks the form group by itself, without a component: validity and what is sent follow the
 * checkbox.
 */
import { otherPlanFields, readOtherPlan } from './other-plan-fields';

it('asks who the insurer is while there is one, and sends what is on the screen', () => {
  const form = otherPlanFields();
  const { hasOtherPlan, insurer } = form.controls;
  // An empty insurer is no error as long as the question is not asked.
  expect(form.valid).toBe(true);

  hasOtherPlan.setValue(true);
  expect(form.valid).toBe(false);
  insurer.setValue('Mutuelle du Rhône');
  expect(readOtherPlan(form)).toEqual({ autreMutuelle: true, organisme: 'Mutuelle du Rhône' });

  hasOtherPlan.setValue(false);
  expect(form.valid).toBe(true);
  expect(readOtherPlan(form)).toEqual({ autreMutuelle: false, organisme: '' });

  // Unticking took the insurer out of what is sent, not out of the control.
  hasOtherPlan.setValue(true);
  expect(insurer.value).toBe('Mutuelle du Rhône');
});
