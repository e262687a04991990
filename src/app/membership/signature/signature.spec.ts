/*
 * Exercises the signature flow from the open procedure to the page after signing. The first three
 * groups call plain functions with values as they could come back from the signature service. The
 * others go through `TestBed`: one lets `SignatureService` keep its procedure in local storage and
 * gives the HTTP answers by hand, the other renders the success page from an enrolment put into
 * the store.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { openEnrolment } from '@app/records/store/slices';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { MembershipSuccess } from '../ends/membership-success';
import { signatureRefusal } from './signature-refusal';
import { SignatureService } from './signature-service';
import { signatureAddress } from './yousign';
import { afterSignature } from './yousign-redirect';

// The two ends read the answer differently: `Number` takes the whole text, `parseInt` its leading
// digits. So "1abc" is NaN for an enrolment, which ends at cancel, but 1 for an exemption, whereas
// "01" is 1 for both.
it.each([
  ['1', 'success', '1'],
  ['01', 'success', '1'],
  ['0', 'cancel', '0'],
  ['1abc', 'cancel', '1'],
  ['abc', 'cancel', 'NaN'],
])('the signature service’s "%s" leads to %s, or to confirmation %s', (answer, end, number) => {
  expect(afterSignature(answer, false)).toBe(`/espace-adhesion/${end}`);
  expect(afterSignature(answer, true)).toBe(`/dispense/confirmation/${number}`);
});

it('fills the address of the signing page', () => {
  // `$&` stands for the matched text in a replacement string. Inserted that way, the result would
  // hold "a{{member}}b"; the expected address shows that the identifier goes in unchanged, and
  // that an empty one leaves its parameter empty.
  const session = { memberId: 'a$&b', signatureUiRedirectionId: '' };
  const template =
    'https://sign.example/?members={{member}}&signatureUi={{signatureUiRedirectionId}}';
  expect(signatureAddress(template, session)).toBe(
    'https://sign.example/?members=a$&b&signatureUi=',
  );
});

/**
 * `signatureRefusal` looks at the second argument alone, so the first can stay blank.
 */
const refused = (reason: string) => ({ error: { arguments: ['', reason] } });

it.each([
  [refused('Error 34 : Phone number invalid'), 'phone'],
  [
    refused('Error 76 : Cosignature event could not be cancelled, cosignature event is finished'),
    'signed',
  ],
  [refused('Error 99'), undefined],
  [{ error: null }, undefined],
  [undefined, undefined],
])('reads what %j refuses', (failure, refusal) => {
  expect(signatureRefusal(failure)).toBe(refusal);
});

it('goes on with an open procedure until another channel is chosen', async () => {
  // A procedure left in storage would be returned at once, without the request that is answered
  // below.
  localStorage.clear();
  TestBed.configureTestingModule({ providers: serviceProviders });
  const service = TestBed.inject(SignatureService);
  const session = { memberId: 'M1', signatureUiRedirectionId: 'U1' };

  // Not awaited yet: the promise settles only after the next line has answered its request.
  const opened = service.getYousignUrl('claire');
  await answer('/backoffice/api/membership/claire/register', { ...session, other: 1 });
  expect(await opened).toEqual({ success: true, data: session });
  // Nothing answers a request here, so the session has to come from storage. It lacks `other`,
  // since only the two known fields are kept.
  expect(await service.getYousignUrl('claire')).toEqual({ success: true, data: session });

  const stored = service.postYousignMethod('claire', 'SMS');
  await answer('/backoffice/api/membership/signatureCodeSendingMode/claire', {});
  await stored;
  expect(TestBed.inject(LocalStorageService).getData('yousign')).toBe('');
});

it.each([
  ['O', 'membership.success.title'],
  ['N', 'membership.success.survalidation.title'],
] as const)('valid once signed (%s), an enrolment ends with %s', (validationInstantanee, title) => {
  TestBed.configureTestingModule({ providers: serviceProviders });
  const record = { beneficiaires: [], salarie: { validationInstantanee } };
  const open = { record, employeeId: 'claire', isBenefits: false };
  // The enrolment has to be in the store before the page is created and rendered from it.
  TestBed.inject(Store).dispatch(openEnrolment.set(open));
  const page = TestBed.createComponent(MembershipSuccess);
  page.detectChanges();
  expect(page.nativeElement.querySelector('h1').textContent).toBe(title);
});
