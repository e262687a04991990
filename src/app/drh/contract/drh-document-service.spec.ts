/*
 * Checks how getAllDocuments merges the lists of two domains when both, one or neither can be had.
 * A partial failure is told once through the error service, while a total one is returned untold
 * for the page to handle.
 */
import { TestBed } from '@angular/core/testing';
import { ErrorService } from '@app/core/popup/error-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { DrhDocumentService } from './drh-document-service';

const booklet = { topDoc: 'L', nomDocument: 'Livret' };

// The columns are the title, the HTTP status for domain 11 and for domain 12, the expected result,
// and how often the error service is called.
it.each([
  ['all documents', 200, 200, { success: true, data: [booklet, booklet] }, 0],
  ['those of one domain, and tells of the other', 503, 200, { success: true, data: [booklet] }, 1],
  ['a failure for its page to tell', 503, 503, { success: false }, 0],
])('hands over %s', async (_, health, disability, expected, told) => {
  const isDone = vi.fn();
  TestBed.configureTestingModule({
    providers: [serviceProviders, { provide: ErrorService, useValue: { isDone } }],
  });
  // The services read company and permissions from storage, so these must be saved before the
  // documents are asked for. "ALL" makes it two requests, one for each domain.
  const storage = TestBed.inject(LocalStorageService);
  storage.saveData('DrhCurrentHierarchy', { id: '0412' });
  storage.saveData('DrhHierarchyPermissions', 'ALL');
  storage.saveData('DrhUserPermissions', { success: true, data: 'ALL' });
  const documents = TestBed.inject(DrhDocumentService).getAllDocuments('41200');
  await answer('/backoffice/api/documents/hr/41200/412/11/', [booklet], health);
  await answer('/backoffice/api/documents/hr/41200/412/12/', [booklet], disability);
  expect(await documents).toMatchObject(expected);
  expect(isDone).toHaveBeenCalledTimes(told);
});
