import { TestBed } from '@angular/core/testing';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import type { ServicePlus } from './service-plus';
import { ServicePlusService } from './service-plus-service';

it('hands out an article at once, and again with each picture', async () => {
  TestBed.configureTestingModule({ providers: serviceProviders });
  const seen: ServicePlus[] = [];
  TestBed.inject(ServicePlusService)
    .getDrhServicesPlusSingle('7')
    .subscribe((article) => seen.push(article));
  await answer('/backoffice/api/services/7', {
    id: 7,
    cheminImagePortrait: null,
    cheminImagePaysage: { id: 3 },
    servicePlusLinks: [{ cheminImage: { id: 3 } }, { cheminImage: { id: 4 } }],
  });
  expect(seen.map(({ cheminImagePaysage }) => cheminImagePaysage)).toEqual(['']);

  await answer('/backoffice/api/amazonS3/file/4', null, 404);
  await answer('/backoffice/api/amazonS3/file/3', { id: 3, resourcePath: '/three.jpg' });
  expect(seen.at(-1)).toMatchObject({
    cheminImagePortrait: '',
    cheminImagePaysage: '/three.jpg',
    servicePlusLinks: [{ cheminImage: '/three.jpg' }, { cheminImage: '' }],
  });
});
