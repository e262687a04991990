/*
 * Checks both the address that the service asks for and what it makes of the answer.
 */
import { TestBed } from '@angular/core/testing';
import { answer } from '../../../../testing/answer';
import { serviceProviders } from '../../../../testing/service-providers';
import { AdviceService } from './advice-service';

const path = '/backoffice/api/infosante/article';

describe('AdviceService', () => {
  beforeEach(() => TestBed.configureTestingModule({ providers: serviceProviders }));

  // Two rules at once: a category other than "ActuSante" is asked for as "InfoQuorvane", and the
  // null in the answer is dropped, leaving one article of two entries.
  it.each([
    ['ActuSante', 'ActuSante'],
    ['anything', 'InfoQuorvane'],
  ])('lists the category %s as %s', async (category, type) => {
    const list = TestBed.inject(AdviceService).getAllArticleByCategory(category, 1, 6);
    await answer(`${path}/type/${type}/langue/fr/offset/1/limit/6`, [{ id: 7 }, null]);
    expect(await list).toEqual({ success: true, data: [{ id: 7 }] });
  });

  // The empty object comes with status 200 and still fails, because it has no `id`.
  it.each([
    [{ id: 7 }, 200, true],
    [{}, 200, false],
    [null, 404, false],
  ])('takes the answer %j with status %s for an article: %s', async (body, status, expected) => {
    // The slashes must arrive as %2F, so that the id stays one segment of the path.
    const article = TestBed.inject(AdviceService).getArticle('7/../8');
    await answer(`${path}/id/7%2F..%2F8`, body, status);
    expect((await article).success).toBe(expected);
  });
});
