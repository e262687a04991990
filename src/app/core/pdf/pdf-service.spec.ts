/*
 * Checks how PDFService opens, saves and reports documents, with stubs for the phone, the loader
 * and the error service. SaveFile is not replaced, so what the service saves in phone mode arrives
 * at the phone stub. Each test builds its service through `service()`, after the mocks were reset.
 */
import { TestBed } from '@angular/core/testing';
import { PhoneBridge } from '../platform/phone-bridge';
import { PlatformService } from '../platform/platform-service';
import { ErrorService } from '../popup/error-service';
import { LoaderService } from '../popup/loader-service';
import { PDFService } from './pdf-service';

const pdf = btoa('%PDF-1.7 é');

describe('PDFService', () => {
  const open = vi.spyOn(window, 'open');
  const httpError = vi.fn();
  const phone = { writeFile: vi.fn(), getFileUri: vi.fn(), openFile: vi.fn() };

  // The service reads `isAppMobile` once, while it is built, so the choice has to be made here and
  // cannot change within a test.
  function service(isAppMobile = false) {
    TestBed.configureTestingModule({
      providers: [
        { provide: PlatformService, useValue: { isAppMobile: () => isAppMobile } },
        { provide: LoaderService, useValue: { withLoader: (work: () => unknown) => work() } },
        { provide: PhoneBridge, useValue: phone },
        { provide: ErrorService, useValue: { httpError } },
      ],
    });
    return TestBed.inject(PDFService);
  }

  beforeEach(() => {
    vi.resetAllMocks();
    // Null is what `window.open` returns for a refused tab. This has to follow the reset, which
    // would wipe it.
    open.mockReturnValue(null);
    URL.createObjectURL = () => 'blob:document';
  });

  // A refused `_blank` is tried again in `_self` with the same address, hence two calls in the
  // second row and one in the others.
  it.each([
    ['_blank', window, ['_blank']],
    ['_blank', null, ['_blank', '_self']],
    ['_self', window, ['_self']],
  ] as const)('opens a document in %s', (target, tab, targets) => {
    open.mockReturnValue(tab);
    service().openPDFForWeb(pdf, 'Décompte', target);
    expect(open.mock.calls).toEqual(targets.map((place) => ['blob:document', place]));
  });

  it('saves a document under its name where the browser has no viewer', () => {
    const click = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue();
    vi.stubGlobal('navigator', { pdfViewerEnabled: false });
    service().openPDFForWeb(pdf, 'Carte');
    // `contexts` holds the `this` of each click, here the link itself, so its `download` name can
    // be read though nothing is downloaded.
    expect(click.mock.contexts).toEqual([expect.objectContaining({ download: 'Carte.pdf' })]);
    vi.unstubAllGlobals();
    expect(open).not.toHaveBeenCalled();
  });

  it('leaves a file that the phone cannot open to the browser', async () => {
    phone.getFileUri.mockResolvedValue('file:///card.pdf');
    phone.openFile.mockRejectedValue(new Error('No viewer'));
    await service(true).openPDFForAppMobile(pdf, 'card.pdf');
    expect(phone.writeFile).toHaveBeenCalledWith('card.pdf', pdf);
    expect(open).toHaveBeenCalledWith('file:///card.pdf', '_blank');
  });

  it('tells of a document that cannot be opened, on the web and on the phone', async () => {
    phone.writeFile.mockRejectedValue(new Error('Full'));
    const pdfs = service(true);
    await pdfs.openPDFForAppMobile(pdf, 'card.pdf');
    // `<` is no Base64 character, so this fails while decoding, before any tab opens. The call
    // before it fails in `writeFile`.
    pdfs.openPDFForWeb('<html>', 'Carte');
    await pdfs.downloadPDFForWeb('', 'card.pdf');
    expect(httpError).toHaveBeenCalledTimes(3);
    expect(phone.openFile).not.toHaveBeenCalled();
    expect(open).not.toHaveBeenCalled();
  });
});
