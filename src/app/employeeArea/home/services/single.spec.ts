/*
 * Checks that the page of one category keeps two cases apart: an unpublished category reports no
 * error, while a failed request is reported once and shows the failure text.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import type { ServiceResult } from '@app/core/http/service-result';
import { ErrorService } from '@app/core/popup/error-service';
import { answer } from '../../../../testing/answer';
import { serviceProviders } from '../../../../testing/service-providers';
import { Single } from './single';

it.each([
  ['that is not published is empty', { active: false }, 200],
  ['that cannot be had says so', null, 500],
])('a category %s', async (_, body, status) => {
  const told: unknown[] = [];
  // Gives true for a success. For a failure it records the data and gives false, because `push`
  // returns the new length, which is at least 1.
  const isDone = ({ success, data }: ServiceResult) => success || !told.push(data);
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      provideRouter([]),
      { provide: ErrorService, useValue: { isDone } },
    ],
  });
  const page = TestBed.createComponent(Single);
  page.componentRef.setInput('slug', 'optique');
  page.detectChanges();
  // The list has to be answered first: it links the slug "optique" to the id "opf", which the
  // address of the second request contains.
  await answer('/assets/api_json/services/', [{ id: 'opf', slug: 'optique', name: 'Optique' }]);
  await answer('/backoffice/api/categorie/type/opf/', body, status);
  await new Promise((resolve) => setTimeout(resolve));
  await page.whenStable();

  const hasFailed = status !== 200;
  expect(told).toHaveLength(hasFailed ? 1 : 0);
  expect(page.nativeElement.textContent.includes('list.failed')).toBe(hasFailed);
});
