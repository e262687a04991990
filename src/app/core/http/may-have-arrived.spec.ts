import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { BackOffice } from './back-office';
import { mayHaveArrived } from './may-have-arrived';

it.each([
  ['refused', true, true, 409, false],
  ['not taken on', true, true, 503, false],
  ['lost behind the gateway', true, true, 504, true],
  ['broken off', true, true, 0, true],
  ['broken off by the loss of the connection', true, false, 0, true],
  ['begun without a connection', false, false, 0, false],
])('a call that was %s', async (_how, wasOnline, isOnline, status, expected) => {
  TestBed.configureTestingModule({
    providers: [provideHttpClient(), provideHttpClientTesting()],
  });
  const onLine = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(wasOnline);
  const reply = TestBed.inject(BackOffice).post('/request', {});
  onLine.mockReturnValue(isOnline);
  const call = TestBed.inject(HttpTestingController).expectOne('/request');
  if (status) call.flush(null, { status, statusText: 'answer' });
  else call.error(new ProgressEvent('error'));
  expect(mayHaveArrived(await reply)).toBe(expected);
  onLine.mockRestore();
});
