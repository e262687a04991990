/*
 * Tests the chain of lists by making choices in them and comparing the way handed on with the
 * message below. `structure` replaces the service's data, and `create` returns a function that
 * makes one choice and reports both results. Choices within a test build on one another, so their
 * order matters.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import type { ServiceResult } from '@app/core/http/service-result';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import type { HierarchyNode } from '@app/records/company/drh-hierarchy';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { HierarchySelect } from './hierarchy-select';

/**
 * Children by parent, with '' for the first level. Depot has a key with an empty list, so its
 * request succeeds without levels; Unknown has no key, so its request fails.
 */
const structure: Record<string, string[]> = {
  '': ['Firm', '88 Direct'],
  Firm: ['Paris', 'Lyon', 'Depot', 'Unknown'],
  Paris: ['88 Managers', '88 Workers'],
  Lyon: ['Workshop'],
  Workshop: ['88 Welders'],
  Depot: [],
};

/**
 * The prefix sets the type: '88 Workers' gets '88', Workshop gets '31'. Without a key `data` is
 * undefined and `success` false.
 */
const levels = async (parent: string) => ({
  success: parent in structure,
  data: structure[parent]?.map((name) => ({
    idStructure: name,
    libelleStructure: name,
    type: name.startsWith('88') ? '88' : '31',
  })),
});

describe('the lists that lead down to a level', () => {
  async function create(inputs: object) {
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService(),
        { provide: ErrorService, useValue: { isDone: (result: ServiceResult) => result.success } },
        { provide: LoaderService, useValue: { during: (work: () => unknown) => work() } },
        {
          provide: DrhHierarchyService,
          useValue: {
            getCurrentHierarchy: () => ({ id: '412' }),
            getRootHierarchy: () => levels(''),
            getHierarchy: (_: string, id: string) => levels(id),
          },
        },
      ],
    });
    const fixture = TestBed.createComponent(HierarchySelect);
    const emitted: string[] = [];
    fixture.componentInstance.selectionHierarchy.subscribe((path: HierarchyNode[]) =>
      emitted.push(path.map(({ libelleStructure }) => libelleStructure).join(' > ')),
    );
    // `inputs` is spread last, so a test could replace the minimum level.
    Object.entries({ minimumLevel: '88', ...inputs }).forEach(([name, value]) =>
      fixture.componentRef.setInput(name, value),
    );
    await fixture.whenStable();
    const page: HTMLElement = fixture.nativeElement;

    /** What a choice hands on, and what the line below then says. */
    return async (list: number, name: string) => {
      const select = page.querySelectorAll('select')[list];
      // Takes the first option that contains the name. A name not found gives -1, which selects
      // nothing.
      select.selectedIndex = [...select.options].findIndex(({ text }) => text.includes(name));
      select.dispatchEvent(new Event('change'));
      // Lets the promised levels arrive before the page is awaited and read.
      await new Promise((answered) => setTimeout(answered));
      await fixture.whenStable();
      // `splice(0)` empties the record, so each choice reports only the ways emitted since the one
      // before.
      return [emitted.splice(0).join(', '), page.querySelector('p')!.textContent.trim()];
    };
  }

  const tooHigh = 'Entité minimum non-sélectionnée !';
  const reached = 'Entité minimum atteinte. Les niveaux infèrieurs sont optionnels';
  const none = 'drh.sinisterDeclaration.arret.nomore';
  const first = 'Sélectionner un niveau';

  it('hands on the way as soon as it is long enough, and then whatever is on screen', async () => {
    const choose = await create({ isFilterSelect: true });
    // Each row starts from the state the previous one left. Paris counts as deep enough because
    // only levels of type '88' lie below it, and Depot because nothing does. Lyon still has
    // Workshop in between, and the levels of Unknown couldn't be read, so both hand on their way
    // but keep the warning.
    for (const [list, name, way, line] of [
      [0, 'Firm', '', tooHigh],
      [1, 'Paris', 'Firm > Paris', reached],
      [2, '88 Managers', 'Firm > Paris > 88 Managers', reached],
      [2, first, 'Firm > Paris', reached],
      [1, 'Lyon', 'Firm > Lyon', tooHigh],
      [1, 'Depot', 'Firm > Depot', reached],
      [1, 'Unknown', 'Firm > Unknown', tooHigh],
      [0, '88 Direct', '88 Direct', reached],
      [0, first, '', tooHigh],
    ] as const) {
      expect(await choose(list, name), name).toEqual([way, line]);
    }
  });

  it('insists on one of the lowest levels where the host needs a product', async () => {
    const choose = await create({ contractType: '12' });
    // Paris was deep enough in the test before, but here only a level of type '88' is. Depot can't
    // lead to one, hence its own message.
    for (const [list, name, way, line] of [
      [0, 'Firm', '', tooHigh],
      [1, 'Depot', 'Firm > Depot', none],
      [1, 'Paris', 'Firm > Paris', tooHigh],
      [2, '88 Workers', 'Firm > Paris > 88 Workers', reached],
    ] as const) {
      expect(await choose(list, name), name).toEqual([way, line]);
    }
  });

  it('asks again for levels that could not be had', async () => {
    const choose = await create({ isFilterSelect: true });
    await choose(0, 'Firm');
    await choose(1, 'Unknown');
    // The data is shared by the whole file, so this key is deleted again once the reload has
    // brought the third list.
    structure['Unknown'] = ['88 Drivers'];
    document.querySelector<HTMLElement>('.btn-link')!.click();
    await vi.waitFor(() => expect(document.querySelectorAll('select')).toHaveLength(3));
    delete structure['Unknown'];
    // The emission from choosing Unknown was already taken by that choice, so the first of these
    // two ways comes from the reload and the second from the new choice.
    expect(await choose(2, '88 Drivers')).toEqual([
      'Firm > Unknown, Firm > Unknown > 88 Drivers',
      reached,
    ]);
    expect(document.querySelector('.btn-link')).toBeNull();
  });
});
