/*
 * Opens the statements page through a router with stubbed services, and checks the months shown,
 * the download, the address fragment and the two kinds of failure. Each test calls open(), which
 * renders the page and returns it with its stubs and helpers. The clock is fixed before each test,
 * because the months expected depend on today.
 */
import { CUSTOM_ELEMENTS_SCHEMA } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { defer } from 'rxjs';
import type { ServiceResult } from '@app/core/http/service-result';
import { PDFService } from '@app/core/pdf/pdf-service';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { Page } from '@app/ui/page/page';
import { useWideScreen } from '../../../testing/wide-screen.testing';
import { KeptLists } from '../home/long-list/kept-lists';
import { Decompte } from './decompte';
import { DecompteService } from './decompte-service';
import { groupStatements } from './statement-groups';
import type { StatementRecord } from './statement-record';

useWideScreen();

async function open(answers: unknown[], address = '/mes-decomptes') {
  // Each load takes the next answer, so a test that tries again must pass two, in order.
  const getAll = vi.fn(async () => answers.shift());
  const getPdf = vi.fn(async () => ({ success: true, data: 'JVBERi0=' }));
  const pdf = { downloadPDFForWeb: vi.fn() };
  const told: unknown[] = [];
  // push returns the new length, which is at least 1, so a failure is noted in told and gives
  // false. A success gives true and notes nothing.
  const isDone = ({ success, data }: ServiceResult) => success || !told.push(data);
  TestBed.configureTestingModule({
    providers: [
      KeptLists,
      provideRouter([{ path: 'mes-decomptes', component: Decompte }]),
      provideTranslateService(),
      { provide: DecompteService, useValue: { getAll, getPdf } },
      { provide: PDFService, useValue: pdf },
      { provide: PlatformService, useValue: { isAppMobile: () => false } },
      { provide: ErrorService, useValue: { isDone } },
      {
        provide: LoaderService,
        useValue: { during: defer, withLoader: (work: () => unknown) => work() },
      },
    ],
  });
  // Without its import, the page frame is just an unknown tag around the content, which Angular
  // accepts only with this schema.
  TestBed.overrideComponent(Decompte, {
    remove: { imports: [Page] },
    add: { schemas: [CUSTOM_ELEMENTS_SCHEMA] },
  });
  const harness = await RouterTestingHarness.create(address);
  const page = harness.routeNativeElement!;
  const settle = async () => {
    // One turn of the timer lets the promises of the stubs resolve; only then is there a rendering
    // for whenStable to wait for.
    await new Promise((resolve) => setTimeout(resolve));
    await harness.fixture.whenStable();
  };
  await settle();
  return {
    page,
    getAll,
    getPdf,
    pdf,
    told,
    months: () => Array.from(page.querySelectorAll('quorvane-month-block'), ({ id }) => id),
    click: async (selector: string) => {
      // A selector that finds nothing is passed over in silence, so a wrong one shows only in the
      // expectations that follow.
      page.querySelector<HTMLElement>(selector)?.click();
      await settle();
    },
  };
}

/**
 * The space and the slash in the name show that the link encodes it into a single path segment,
 * "mars%201%2F2.pdf".
 */
const march = { dateDecompte: '2024-03-05', nomPDF: 'mars 1/2.pdf' };
const failed = { success: false, data: 'down' };
const list = (...records: StatementRecord[]) => ({
  success: true,
  data: groupStatements(records),
});

beforeEach(() => {
  // Only Date is faked, because settle() needs a real setTimeout. On the 31st, a plain step back
  // by one month overflows: 31 February 2024 is read as 2 March.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 2, 31) });
});

afterEach(() => {
  vi.useRealTimers();
});

it('lists the statements and saves the one that is clicked', async () => {
  const { page, months, click, getPdf, pdf } = await open([list(march)]);
  // January and February have a block although the list holds nothing for them.
  expect(months()).toEqual(['3-2024', '2-2024', '1-2024']);
  expect(page.querySelector('[id="3-2024"]')?.textContent).toContain('05/03/2024');
  expect(page.querySelector('.statement a')?.getAttribute('href')).toContain('mars%201%2F2.pdf');
  await click('.statement button');
  expect(getPdf).toHaveBeenCalledWith(march.nomPDF);
  // No translations are loaded, so the key itself comes back as the name, and the page adds
  // ".pdf".
  expect(pdf.downloadPDFForWeb).toHaveBeenCalledWith(
    'JVBERi0=',
    'employeeArea.pdf.filename.decompte.pdf',
  );
});

it('shows as many months as the address asks for', async () => {
  const { months } = await open([list()], '/mes-decomptes#3-2023');
  // Counted back from March 2024, fifteen months reach January 2023, two months before the one
  // asked for.
  expect(months()).toHaveLength(15);
});

it('says nothing of the months after a failure, and tries again on demand', async () => {
  // The first answer fails the opening load; the second serves the press of the button.
  const { page, months, click, told } = await open([failed, list(march)]);
  expect(months()).toEqual([]);
  expect(told).toEqual(['down']);
  await click('quorvane-list-state button');
  expect(page.textContent).toContain('05/03/2024');
});

it('says so when a statement cannot be had', async () => {
  const { click, getPdf, pdf, told } = await open([list(march)]);
  getPdf.mockResolvedValue(failed);
  await click('.statement button');
  expect(told).toEqual(['down']);
  expect(pdf.downloadPDFForWeb).not.toHaveBeenCalled();
});
