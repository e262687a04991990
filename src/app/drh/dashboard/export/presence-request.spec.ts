import type { DrhHierarchy } from '@app/records/company/drh-hierarchy';
import { presenceForm, presenceRequest } from './presence-request';

it('asks for the employees of a company however long its name is', () => {
  const company = { id: '0412', nom: 'Les Transports Réunis du Nord' } as DrhHierarchy;
  const form = presenceForm(company);
  form.controls.label.setValue('Janvier');
  expect(form.valid).toBe(true);
  expect(presenceRequest(form, company, 'rh@exemple.fr', undefined)).toMatchObject({
    idHwe: '0412',
    noeudId: 'Les Transports Réunis du N',
  });
});
