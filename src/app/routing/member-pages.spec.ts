/*
 * Checks what the frame learns from the real member routes in the phone app: title, way back, tab
 * and links, and which menu entry is lit. Each case navigates to an address and reads the data of
 * the page that results, so inheritance, resolvers and redirects are tested together with the
 * tables.
 */
import { TestBed } from '@angular/core/testing';
import { Router, type Routes, provideRouter } from '@angular/router';
import { currentPage } from '@app/core/platform/current-address';
import { EmployeeAreaPdfService } from '@app/employeeArea/documents/employee-area-pdf-service';
import { litAddress } from '@app/frame/page-data';
import type { PageData } from '@app/frame/page-data';
import { serviceProviders } from '../../testing/service-providers';
import employeeArea from './employee-area.routes';
import { routerFeatures } from './router-features';

/**
 * Only the children are taken, so the area's resolvers do not run and no member has to be loaded.
 */
const [{ children }]: Routes = employeeArea;
/**
 * The names on the left follow the order of the list.
 */
const [account, offersAndNews, services, about] = [
  'account',
  'offres-et-actualites',
  'mes-services',
  'about',
].map((screen) => `/mon-espace/${screen}`);

describe('what the frame shows of a page', () => {
  beforeEach(() => {
    // Makes the platform look native. The 'terms' case depends on it: on the web the visitors'
    // frame would match first, and the way back to 'about' would be missing.
    vi.stubGlobal('Capacitor', { isNativePlatform: () => true });
    TestBed.configureTestingModule({
      providers: [
        ...serviceProviders,
        provideRouter([{ path: 'mon-espace', children }], ...routerFeatures),
        { provide: EmployeeAreaPdfService, useValue: { isWelcomeDocumentExist: () => true } },
      ],
    });
  });

  // address; title, address behind the phone's arrow, its tab, number of links under the title
  it.each([
    ['mes-remboursements#3-2024', 'employeeArea.menu.refund', undefined, 'refund', 3],
    ['mes-demandes', 'employeeArea.menu.message', undefined, 'message', 2],
    ['mes-demandes/a/b/c', 'employeeArea.menu.message', undefined, 'message', 0],
    ['mes-demandes;slug=a;secondSlug=b/c', 'employeeArea.menu.message', undefined, 'message', 0],
    ['mes-services/optique', 'employeeArea.expense.actList.Optique', services, 'services', 0],
    ['mes-services/assistor', 'employeeArea.appMobile.title.service', services, 'services', 0],
    [
      'nos-conseils/ActuSante/12',
      'employeeArea.appMobile.title.advice',
      offersAndNews,
      'offers',
      2,
    ],
    ['offres/optic', 'employeeArea.appMobile.title.offer.optic', offersAndNews, 'offers', 0],
    ['offres/other', 'employeeArea.appMobile.title.offer.medelune', offersAndNews, 'offers', 0],
    ['mon-identite', 'employeeArea.submenu.identity.identity', account, 'account', 0],
    ['terms', 'footer.extra.terms', about, undefined, 0],
  ])('at %s', async (address, title, back, tab, links) => {
    // The cases with 'optique' and 'assistor' cover a title from the table and the common one, and
    // those with 'optic' and 'other' do the same for offers.
    await TestBed.inject(Router).navigateByUrl(`/mon-espace/${address}`);
    const page: PageData = TestBed.runInInjectionContext(currentPage)().data;
    // A page without phoneLinks and one with an empty list both count as 0. A request form gives
    // an empty list, as its slug is set, while the bare hub gives 2.
    expect([page.phoneTitle, page.phoneBack, page.phoneTab, page.phoneLinks?.length ?? 0]).toEqual([
      title,
      back,
      tab,
      links,
    ]);
  });

  // The three cases are an entry set by litEntry, a page that lights its own address, and a
  // redirect whose month ends up in the fragment.
  it.each([
    ['/mon-espace/edit-identite', '/mon-espace/mon-identite'],
    ['/mon-espace/mon-identite', '/mon-espace/mon-identite'],
    ['/mon-espace/mes-decomptes/2-2026', '/mon-espace/mes-decomptes#2-2026'],
  ])('%s lights the menu entry of %s', async (address, entry) => {
    await TestBed.inject(Router).navigateByUrl(address);
    expect(TestBed.runInInjectionContext(litAddress)()).toBe(entry);
  });
});
