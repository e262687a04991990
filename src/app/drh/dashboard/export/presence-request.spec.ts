/*
 * Runs the form and the request builder together, to check that the request follows the final
 * state of the form and not the answers given on the way there.
 */
import type { DrhHierarchy } from '@app/records/company/drh-hierarchy';
import { presenceForm, presenceRequest } from './presence-request';

/**
 * The name has 29 characters; the form keeps the first 26, which end in "du N", and so stays
 * valid.
 */
const company = { id: '0412', nom: 'Les Transports Réunis du Nord' } as DrhHierarchy;
const request = (form: ReturnType<typeof presenceForm>) =>
  presenceRequest(form, company, 'rh@exemple.fr', undefined);

it('asks for the employees of a company however long its name is', () => {
  const form = presenceForm(company);
  form.controls.label.setValue('Janvier');
  expect(form.valid).toBe(true);
  expect(request(form)).toMatchObject({ idHwe: '0412', noeudId: 'Les Transports Réunis du N' });
});

it('sends what the last of several changes of mind left on the screen', () => {
  const form = presenceForm(company);
  const { label, treatmentType, treatmentPeriod, periodType, startAt } = form.controls;
  label.setValue('Janvier');
  treatmentType.setValue(false);
  // Choosing "later" brings up the question of the period, which is still unanswered.
  expect(form.valid).toBe(false);
  periodType.setValue('Mensuelle');
  startAt.setValue({ year: 2026, month: 11, day: 1 });
  const later = { oneShot: 'false', datePresence: '2026-11-01' };
  expect(request(form)).toMatchObject({ ...later, periodicity: 'Mensuelle' });

  treatmentPeriod.setValue(true);
  expect(form.valid).toBe(true);
  // The period chosen earlier is still in its control, but is sent empty once its question is
  // gone.
  expect(request(form)).toMatchObject({ ...later, periodicity: '' });
  treatmentType.setValue(true);
  // An immediate request also drops the start day typed before.
  expect(request(form)).toMatchObject({ oneShot: 'true', datePresence: '' });
  expect(request(form)).not.toHaveProperty('periodicity');
});
