import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { answer } from '../../../../testing/answer';
import { serviceProviders } from '../../../../testing/service-providers';
import { AdviceSingle } from './advice-single';

const article = '/backoffice/api/infosante/article/id/7';

it.each([
  ['gives way to the list', false, 1],
  ['leaves people where they went meanwhile', true, 0],
])('without its article %s', async (_, hasLeft, moves) => {
  TestBed.configureTestingModule({ providers: [...serviceProviders, provideRouter([])] });
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  const fixture = TestBed.createComponent(AdviceSingle);
  fixture.componentRef.setInput('categorySlug', 'ActuSante');
  fixture.componentRef.setInput('slug', '7');
  fixture.detectChanges();
  if (hasLeft) fixture.destroy();
  await answer(article, null, 404);
  await new Promise((resolve) => setTimeout(resolve));
  expect(navigate).toHaveBeenCalledTimes(moves);
});
