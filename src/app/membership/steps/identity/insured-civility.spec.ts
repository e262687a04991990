/*
 * Checks that the stored maiden name counts as an answer for 'MME' and no longer does once the
 * type is 'M'.
 */
import { TestBed } from '@angular/core/testing';
import { readEnrolment } from '@app/records/enrolment/read-enrolment';
import { shownAnswers } from '@app/ui/forms/ask';
import { serviceProviders } from '../../../../testing/service-providers';
import { InsuredCivility } from './insured-civility';
import { civilityFields } from './insured-fields';

it('asks women alone for a maiden name', () => {
  TestBed.configureTestingModule({ providers: [serviceProviders] });
  const { user } = readEnrolment({
    record: { beneficiaires: [{ type: 'A', civilite: 'MME', nomMarital: 'DURAND' }] },
    employeeId: '',
    isBenefits: false,
  });
  const civility = civilityFields(user, 'T');
  const fixture = TestBed.createComponent(InsuredCivility);
  fixture.componentRef.setInput('civility', civility);
  // The first change detection runs `ngOnInit`, which subscribes to the type. Without it nothing
  // would switch the maiden name when the type changes.
  fixture.detectChanges();
  expect(shownAnswers(civility).maindenname).toBe('DURAND');
  civility.controls.type.setValue('M');
  expect(shownAnswers(civility).maindenname).toBe('');
});
