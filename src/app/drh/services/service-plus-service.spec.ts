/*
 * Follows one article from its first answer to its pictures, to show that the text does not wait
 * for them and that a failed picture stays empty.
 */
import { TestBed } from '@angular/core/testing';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { ServicePlusService } from './service-plus-service';

it('hands out an article at once, and its pictures as they come', async () => {
  TestBed.configureTestingModule({ providers: serviceProviders });
  // Not awaited yet, because the promise settles only after the request below is answered.
  const asked = TestBed.inject(ServicePlusService).getDrhServicesPlusSingle('7');
  await answer('/backoffice/api/services/7', {
    id: 7,
    cheminImagePortrait: null,
    cheminImagePaysage: { id: 3 },
    servicePlusLinks: [{ cheminImage: { id: 3 } }, { cheminImage: { id: 4 } }],
  });
  const result = await asked;
  const article = result.success ? result.data : expect.fail('No article');
  // No picture has been answered so far, so the address is still empty.
  expect(article().cheminImagePaysage).toBe('');

  await answer('/backoffice/api/amazonS3/file/4', null, 404);
  await answer('/backoffice/api/amazonS3/file/3', { id: 3, resourcePath: '/three.jpg' });
  // The address is stored after the answer in a later turn, hence the wait.
  await vi.waitFor(() => expect(article().cheminImagePaysage).toBe('/three.jpg'));
  // Picture 3 is used twice but asked for once, and its one answer fills both places.
  expect(article()).toMatchObject({
    cheminImagePortrait: '',
    servicePlusLinks: [{ cheminImage: '/three.jpg' }, { cheminImage: '' }],
  });
});
