/*
 * Drives GeoLocationService through its real HTTP calls, with the replies given by hand. A test
 * starts a call without awaiting it, answers the requests in the order the service makes them, and
 * only then awaits the result; awaiting sooner would wait for a reply nobody gives. The last test
 * covers the grouping of specialities, apart from the service.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { SETTINGS } from '@app/core/configuration/settings';
import type { ServiceResult } from '@app/core/http/service-result';
import { userRight } from '@app/records/store/slices';
import { answer } from '../../../../testing/answer';
import { serviceProviders } from '../../../../testing/service-providers';
import { GeoLocationService } from './geo-location-service';
import { type Speciality, type SpecialityLists, groupSpecialities } from './speciality';

/**
 * Translations come back as their keys here, so expected labels are whole keys.
 */
const label = (name: string) => `employeeArea.geolocation.category.${name}`;
const record = (category: string, slug: string, popular = false) => ({
  category,
  slug,
  popular,
  name: slug,
  position: 1,
});
const records = '/backoffice/api/geolocation/speciality/fr/get';
const network = '/backoffice/api/categorie/type/opf/langue/fr';

/**
 * The rights have to be in the store first: without them the first network's link fails before any
 * request. 'O' also lengthens that request's path by /hasTeleconsultation/true.
 */
function setUp(hasTeleconsultation = 'N') {
  TestBed.configureTestingModule({ providers: serviceProviders });
  TestBed.inject(Store).dispatch(
    userRight.set({ success: true, data: { hasTeleconsultation } } as never),
  );
  return {
    service: TestBed.inject(GeoLocationService),
    partners: TestBed.inject(SETTINGS).partners,
  };
}

/**
 * Undefined for a failed result, so a test that expects lists fails at its first comparison.
 */
const found = async (lists: Promise<ServiceResult<SpecialityLists>>) => {
  const result = await lists;
  return result.success ? result.data : undefined;
};

const brief = (list: Speciality[] | undefined) =>
  list?.map(({ category, slug, url }) => [category, slug, url]);

describe('GeoLocationService', () => {
  // Both values become 0 as a number, which the service takes for no network. The null among the
  // records must be dropped, and no network fields may appear beside the appointments.
  it.each(['', 0])('offers appointments alone without a network (%j)', async (partnerId) => {
    const { service, partners } = setUp();
    const lists = service.getSpecialityList(partnerId);
    await answer(records, [record('any', 'nurse', true), null, record('any', 'midwife')]);
    const { doctolibList, ...rest } = (await found(lists))!;
    expect(rest).toEqual({});
    expect(brief(doctolibList)).toEqual([
      [label('isPopular'), 'nurse', `${partners.booking}/nurse`],
      [label('other'), 'midwife', `${partners.booking}/midwife`],
    ]);
  });

  it('searches the first network by its link, the teleconsultation first', async () => {
    const { service, partners } = setUp('O');
    const lists = service.getSpecialityList('1');
    // The records are asked for before the link, so they are answered first.
    await answer(records, [record('DOMAINE_OPTIQUE', 'optique'), record('DOCTOLIB', 'nurse')]);
    // The code in this link is what puts the teleconsultation on top; the rights only change the
    // request.
    const link = 'https://one.example/?idJeton=a&code=SANDRELTC';
    const reseauSante = { lienGeolocalisation: link };
    await answer(`${network}/hasTeleconsultation/true`, { reseauSante });
    const { specialityList, doctolibList, geolocAppMobileUrl } = (await found(lists))!;
    expect(geolocAppMobileUrl).toBe(link);
    expect(brief(specialityList)).toEqual([
      [
        label('teleconsultationSanteclair'),
        'TELECONSULTATION',
        `${partners.network1.site}/pu/mysanteclair/teleconsultation`,
      ],
      [label('optiqueSanteclair'), 'optique', `${link}&options=optique-resultat`],
    ]);
    expect(brief(doctolibList)).toEqual([[label('others'), 'nurse', `${partners.booking}/nurse`]]);
  });

  // A reply without an address is a failure even with status 200, and its data is passed on in
  // both cases.
  it.each([
    [200, {}],
    [500, { status: 500 }],
  ])('has no lists without the first network’s address (status %i)', async (status, data) => {
    const { service } = setUp();
    const lists = service.getSpecialityList(1);
    await answer(records, []);
    await answer(network, {}, status);
    expect(await lists).toMatchObject({ success: false, data });
  });

  // The second network's address is built from the settings, so the records are the only request.
  // Its options end in the bare slug, without the first network's '-resultat'.
  it('parts the specialities of the second network', async () => {
    const { service } = setUp();
    const lists = service.getSpecialityList(2);
    await answer(records, [
      record('networdSpelciality', 'optique'),
      record('popularSpelciality', 'nurse'),
      record('else', 'midwife'),
    ]);
    const { specialityList, doctolibList } = (await found(lists))!;
    expect(specialityList?.map(({ url }) => url)).toEqual([
      expect.stringMatching(/secured_kalixia&options=optique$/),
    ]);
    expect(doctolibList.map(({ category }) => category)).toEqual([
      label('popularSpelciality'),
      label('other'),
    ]);
  });

  // Here the order is reversed: the codes come before the records.
  it('asks the third network for its codes, without the session', async () => {
    const { service, partners } = setUp();
    const lists = service.getSpecialityList('3');
    const call = await answer(partners.network3.platform, ['OPTIQUE & AUDIO']);
    expect(call.withCredentials).toBe(false);
    await answer(records, []);
    const [speciality] = (await found(lists))?.specialityList ?? [];
    // The ampersand has to be encoded: left bare, it would end the parameter after 'OPTIQUE '.
    expect(new URL(speciality.url).searchParams.get('reseau')).toBe('OPTIQUE & AUDIO');
    expect(speciality.firstUrl).toContain('/partners?access_token=');
  });

  it('posts a key that is not there yet to the map of the second network', async () => {
    const { service, partners } = setUp();
    // Plays a browser that refuses a new tab, so the form must target the current one.
    vi.spyOn(window, 'open').mockReturnValue(null);
    // The form is removed right after it is submitted, so its target and fields are checked inside
    // the replaced submit.
    const submit = vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (
      this: HTMLFormElement,
    ) {
      expect(this.target).toBe('_self');
      expect(Object.fromEntries(new FormData(this))).toEqual({
        API_KEY: 'the-key',
        NUM_OMC: partners.network2.numOmc,
      });
    });
    // With no access at hand, the service has to fetch the key before it can open the map.
    const opened = service.openNetwork('2', undefined);
    await answer('/backoffice/api/geolocation/kalivia/key', 'the-key');
    await opened;
    expect(submit).toHaveBeenCalledOnce();
    expect(document.querySelector('form')).toBeNull();
  });
});

// Groups keep the order in which their labels first appear, so B precedes A. Entries without a
// position keep the order they came in.
it('groups specialities by label, each group by position', () => {
  const entry = (category: string, name: string, position?: number) =>
    ({ category, name, position }) as Speciality;
  const groups = groupSpecialities([
    entry('B', 'three', 3),
    entry('A', 'first'),
    entry('B', 'one', 1),
    entry('A', 'second'),
    entry('B', 'two', 2),
  ]);
  expect(
    groups.map(({ category, options }) => [category, ...options.map(({ name }) => name)]),
  ).toEqual([
    ['B', 'one', 'two', 'three'],
    ['A', 'first', 'second'],
  ]);
});
