/*
 * Plays back-office replies by address to the documents service, and checks the provident list as
 * it grows, the status of the card and the choice of benefits documents.
 */
import { TestBed } from '@angular/core/testing';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { EmployeeAreaPdfService, type ProvidentDocument } from './employee-area-pdf-service';

describe('the documents of a member', () => {
  let service: EmployeeAreaPdfService;
  const documents = '/backoffice/api/documents';

  beforeEach(() => {
    localStorage.clear();
    TestBed.configureTestingModule({ providers: serviceProviders });
    // This number comes back in the address of the card, so it must be stored before the service
    // asks for it.
    TestBed.inject(LocalStorageService).saveData('login', { loginN9: '000000007' });
    service = TestBed.inject(EmployeeAreaPdfService);
  });

  it('hands out the provident documents as they come, without those that fail', async () => {
    const lists: ProvidentDocument[][] = [];
    service.getPrevDocuments().subscribe((list) => lists.push(list));
    // Three of the seven types are answered; the open requests do not hold back the list, which
    // follows the order of arrival. The quotes around the text are stripped.
    await answer(`${documents}/hr/prev/topDoc/G/`, '"R0c="');
    await answer(`${documents}/hr/prev/topDoc/B/`, '', 404);
    await answer(`${documents}/hr/prev/topDoc/E/`, '"RUU="');
    await vi.waitFor(() =>
      expect(lists.at(-1)).toEqual([
        { base64: 'R0c=', typeFile: 'employeeArea.account.document.G' },
        { base64: 'RUU=', typeFile: 'employeeArea.account.document.E' },
      ]),
    );
  });

  // An empty 204 is still a success, so only the status tells it from a card that is there.
  it.each([
    [200, 'UERG', { success: true, data: 'UERG', status: 200 }],
    [204, '', { success: true, data: '', status: 204 }],
    [404, '', { success: false, status: 404 }],
  ])('tells a card that was answered with %i', async (status, body, result) => {
    // Not awaited yet: the promise can settle only once the request has been answered below.
    const card = service.getCarteTiersPayant();
    await answer(`${documents}/000000007/carte`, body, status);
    expect(await card).toMatchObject(result);
  });

  it('knows the edition’s documents by their letters', async () => {
    const list = service.getBenefitsDocumentList();
    // Null, the unlisted "A" and "EF" fall away. "EF" shows that whole types are compared, since
    // both of its letters are on the list.
    await answer(`${documents}/hr/langue/fr`, [
      null,
      { typeDoc: 'A' },
      { typeDoc: 'E' },
      { typeDoc: 'EF' },
    ]);
    expect(await list).toEqual({
      success: true,
      data: [{ name: 'employeeArea.benefits.documents.E', topDoc: 'E' }],
    });
  });
});
