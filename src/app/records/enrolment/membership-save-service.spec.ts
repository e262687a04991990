/*
 * Checks how `MembershipSaveService` reconciles the enrolment held in the store with the one the
 * back office has. Each test first puts an open enrolment into the store, then calls the service
 * and plays the back office by answering requests in the order in which they go out. `settlePlan`
 * compares within the stored record alone, whereas the step savers read the enrolment afresh and
 * send only if the family still matches the stored one.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { openEnrolment } from '../store/slices';
import type { FamilyComposition, MembershipRecord } from './membership-record';
import { MembershipSaveService } from './membership-save-service';
import type { IdentityForm } from './save-identity';

it('tells the back office again what it missed of the first step, and nothing else', async () => {
  TestBed.configureTestingModule({ providers: serviceProviders });
  const service = TestBed.inject(MembershipSaveService);
  const settle = (compositionFamiliale: FamilyComposition, id: number, reasonId?: number) => {
    const record: MembershipRecord = {
      beneficiaires: [{ type: 'A' }, { type: 'C' }],
      typeAttestationFamiliale: { compositionFamiliale },
      motifAttestation: { id, motif: '' },
      misc: { reasonId },
    };
    const open = { record, employeeId: 'claire', isBenefits: false };
    TestBed.inject(Store).dispatch(openEnrolment.set(open));
    return service.settlePlan('claire');
  };
  // Partner "C" makes the composition WITH_PARTNER, as stored, and reason 21 equals 21, so it
  // resolves without a request to answer. Without a `reasonId`, as in the next call, the reason
  // counts as settled.
  expect(await settle('WITH_PARTNER', 21, 21)).toEqual({ success: true, data: false });
  expect(await settle('WITH_PARTNER', 21)).toEqual({ success: true, data: false });

  // Not awaited yet: it stays pending until both answers below are given. ALONE differs from
  // WITH_PARTNER and 21 from 22, and the composition must succeed before the reason is sent.
  const settled = settle('ALONE', 21, 22);
  await answer('/backoffice/api/membership/claire/familyComposition/WITH_PARTNER', {});
  const { urlWithParams } = await answer('/backoffice/api/membership/claire/motifAttestation', {});
  expect(urlWithParams).toContain('motifId=22');
  expect(await settled).toEqual({ success: true, data: true });
});

describe('a step that another tab has overtaken', () => {
  const address = '/backoffice/api/membership/claire';
  // Children are numbered by position, so one who is put first moves the others: 2015-01-01 is E01
  // alone, but E02 after 2018-02-02.
  const record = (price: number, ...children: string[]): MembershipRecord => ({
    beneficiaires: [
      { type: 'A' },
      ...children.map((dateNaissance, index) => ({
        type: `E0${index + 1}` as const,
        dateNaissance,
      })),
    ],
    misc: { state: 2, product: { price, frequence: 'M' } },
  });
  let service: MembershipSaveService;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: serviceProviders });
    service = TestBed.inject(MembershipSaveService);
    const open = { record: record(4250, '2015-01-01'), employeeId: 'claire', isBenefits: false };
    TestBed.inject(Store).dispatch(openEnrolment.set(open));
  });

  it('keeps what was chosen there', async () => {
    void service.saveStepBeneficiary('claire');
    // The fresh read says 9900 where the store says 4250; the body is built from the read.
    await answer(address, record(9900, '2015-01-01'));
    const { body } = await answer(`${address}/beneficiaries`, {});
    expect(body).toMatchObject({ misc: { state: 3, product: { price: 9900 } } });
  });

  // This step compares only whether there is a partner, and neither record has one.
  it('saves the identity though a child has come', async () => {
    const empty = { civility: {}, salarie: {}, address: {}, contact: {} };
    void service.saveStepIdentity('claire', empty as IdentityForm);
    await answer(address, record(9900, '2018-02-02', '2015-01-01'));
    await answer(`${address}/insured`, {});
  });

  const another = record(9900, '2018-02-02', '2015-01-01');
  const married = { beneficiaires: [...record(9900).beneficiaires, { type: 'C' as const }] };
  // The saves are functions because `service` is still unset when this table is built. An empty
  // identity form is enough here, as the refusal comes before the form is read.
  it.each([
    ['the beneficiaries', another, () => service.saveStepBeneficiary('claire')],
    ['a child', record(9900, '2018-02-02'), () => service.saveStepBeneficiary('claire')],
    ['the identity', married, () => service.saveStepIdentity('claire', {} as IdentityForm)],
  ])('does not send %s of a family that is another by now', async (_step, family, save) => {
    const reply = vi.fn();
    void save().then(reply);
    await answer(address, family);
    const refusal = { success: false, message: 'membership.family.changed' };
    // Once sent, it would wait for an answer.
    await vi.waitFor(() => expect(reply).toHaveBeenCalledExactlyOnceWith(refusal));
  });

  it('keeps an enrolment that could not be read apart from a refused answer', async () => {
    const reply = service.saveStepBeneficiary('claire');
    await answer(address, null, 400);
    // A failed read passes on only `success` and `data`; a `status` beside them would fail this
    // comparison.
    expect(await reply).toEqual({ success: false, data: expect.anything() });
  });
});
