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

  function service(name: string, platform: { isMobile?: boolean; isAppMobile?: boolean } = {}) {
    TestBed.configureTestingModule({
      providers: [
        {
          provide: PlatformService,
          useValue: {
            getBrowser: () => ({ name }),
            isMobile: () => !!platform.isMobile,
            isAppMobile: () => !!platform.isAppMobile,
          },
        },
        { provide: LoaderService, useValue: { withLoader: (work: () => unknown) => work() } },
        { provide: PhoneBridge, useValue: phone },
        { provide: ErrorService, useValue: { httpError } },
      ],
    });
    return TestBed.inject(PDFService);
  }

  beforeEach(() => {
    vi.resetAllMocks();
    open.mockReturnValue(null);
    URL.createObjectURL = () => 'blob:document';
  });

  it.each([
    ['Chrome', false, window, ['_blank']],
    ['Chrome', false, null, ['_blank', '_self']],
    ['Safari', false, window, ['_self']],
    ['Firefox', true, window, ['_self']],
  ])('opens a document in %s (on a phone: %s)', (name, isMobile, newTab, targets) => {
    open.mockReturnValue(newTab);
    service(name, { isMobile }).openPDFForWeb(pdf, 'Décompte');
    expect(open.mock.calls).toEqual(targets.map((target) => ['blob:document', target]));
  });

  it('shows it in place of the page in desktop Firefox, its name as mere text', () => {
    const page = [...document.body.childNodes];
    service('Firefox').openPDFForWeb(pdf, '"><img src=x>');
    expect(document.title).toBe('"><img src=x>');
    expect(document.querySelector('img')).toBeNull();
    expect(document.querySelector('body > object > embed')?.getAttribute('src')).toBe(
      `data:application/pdf;base64,${pdf}`,
    );
    document.body.replaceChildren(...page);
  });

  it('leaves a file that the phone cannot open to the browser', async () => {
    phone.getFileUri.mockResolvedValue('file:///card.pdf');
    phone.openFile.mockRejectedValue(new Error('No viewer'));
    await service('Safari', { isAppMobile: true }).openPDFForAppMobile(pdf, 'card.pdf');
    expect(phone.writeFile).toHaveBeenCalledWith('card.pdf', pdf);
    expect(open).toHaveBeenCalledWith('file:///card.pdf', '_blank');
  });

  it('tells of a document that cannot be opened, on the web and on the phone', async () => {
    phone.writeFile.mockRejectedValue(new Error('Full'));
    const pdfs = service('Safari', { isAppMobile: true });
    await pdfs.openPDFForAppMobile(pdf, 'card.pdf');
    pdfs.openPDFForWeb('<html>', 'Carte');
    await pdfs.downloadPDFForWeb('', 'card.pdf');
    expect(httpError).toHaveBeenCalledTimes(3);
    expect(phone.openFile).not.toHaveBeenCalled();
    expect(open).not.toHaveBeenCalled();
  });
});
