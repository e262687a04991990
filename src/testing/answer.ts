import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { vi } from 'vitest';

/** Answers the next call whose address begins so, which a promise may be about to send. */
export async function answer(path: string, body: object | string | boolean | null, status = 200) {
  const backend = TestBed.inject(HttpTestingController);
  // Code that is fetched first comes late on a busy machine.
  const call = await vi.waitFor(() => backend.expectOne(({ url }) => url.startsWith(path)), 20_000);
  call.flush(body, { status, statusText: 'answer' });
  return call.request;
}
