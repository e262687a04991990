/*
 * Checks how the article page ends when its request brings no article: whether it navigates away
 * and how many messages appear. Each row gives the status of the answer, whether the page was left
 * before it came, and the two counts expected.
 */
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import type { ServiceResult } from '@app/core/http/service-result';
import { ErrorService } from '@app/core/popup/error-service';
import { answer } from '../../../../testing/answer';
import { serviceProviders } from '../../../../testing/service-providers';
import { AdviceSingle } from './advice-single';

const article = '/backoffice/api/infosante/article/id/7';

it.each([
  ['gives way to the list, and says so', 404, false, 1, 1],
  ['leaves people where they went meanwhile', 404, true, 0, 0],
  ['stays, to try again, after a failure', 500, false, 0, 1],
])('without its article %s', async (_, status, hasLeft, moves, messages) => {
  const httpError = vi.fn();
  // A failure reported through isDone lands in the same mock as a direct call of httpError, so one
  // count covers both ways.
  const isDone = ({ success, data }: ServiceResult) => success || httpError(data);
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      provideRouter([]),
      { provide: ErrorService, useValue: { httpError, isDone } },
    ],
  });
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  const fixture = TestBed.createComponent(AdviceSingle);
  fixture.componentRef.setInput('categorySlug', 'ActuSante');
  fixture.componentRef.setInput('slug', '7');
  fixture.detectChanges();
  // Leaving before the answer makes choose return early, without navigation or message.
  if (hasLeft) fixture.destroy();
  await answer(article, null, status);
  // A timer runs after the pending promise callbacks, so the counts are final when they are read.
  await new Promise((resolve) => setTimeout(resolve));
  expect(navigate).toHaveBeenCalledTimes(moves);
  expect(httpError).toHaveBeenCalledTimes(messages);
});
