/*
 * Tests the picker through what it shows, stores and emits. A replaced dialog service puts the
 * panel beside the button, messages go to a spy, and each request is settled by `answer`, so a
 * test decides in which order levels arrive. `create` must run before the helpers that read the
 * page, because it sets the shared `fixture`.
 */
import { ViewContainerRef } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { ErrorService } from '@app/core/popup/error-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { DialogService, type OpenDialog } from '@app/ui/dialog/dialog-service';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { HierarchyFilter } from './hierarchy-filter';

/**
 * One name serves as id and label, so 'Lyon' fits both `below('Lyon')` and `press('Lyon')`.
 */
const node = (name: string, type: string) => ({ idStructure: name, libelleStructure: name, type });
const paris = node('Paris', '87');
const lyon = node('Lyon', '87');
const root = '/backoffice/api/hierarchy/root/0412';
/**
 * The domain '11' is what the picker asks for when its `filter` is empty.
 */
const below = (name: string, domain = '11') =>
  `/backoffice/api/hierarchy/children/0412/${name}/${domain}`;

describe('the picker of a structure level', () => {
  const showError = vi.fn();
  const emitted = vi.fn();
  let fixture: ComponentFixture<HierarchyFilter>;
  let storage: LocalStorageService;

  /** Puts the panel beside the button. */
  function fill(_: object, put: (place: ViewContainerRef) => void): OpenDialog<void> {
    const place = fixture.componentRef.injector.get(ViewContainerRef);
    put(place);
    let closed: () => void;
    return {
      closed: new Promise((resolve) => (closed = resolve)),
      // The panel goes first, then `closed` resolves; the picker waits for that before it regards
      // itself as closed and can be opened again.
      close: () => {
        place.clear();
        closed();
      },
    };
  }

  async function create(
    inputs: Record<string, unknown>,
    firstLevel: object[] = [paris, lyon],
    status = 200,
  ) {
    fixture = TestBed.createComponent(HierarchyFilter);
    // Inputs and subscription must be in place before the first `detectChanges`, which runs
    // `ngOnInit` and so asks for the first level.
    Object.entries(inputs).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
    fixture.componentInstance.changeHierarchy.subscribe(emitted);
    fixture.detectChanges();
    await answer(root, firstLevel, status);
    await arrived();
  }

  async function arrived() {
    // The timer fires after the promise steps already queued, so an answer has passed through the
    // picker before the page is awaited.
    await new Promise((passedOn) => setTimeout(passedOn));
    await fixture.whenStable();
  }

  // `fill` uses the view container of the host element, which puts the panel next to that element
  // and not inside it, so searches start at the parent.
  const page = () => fixture.nativeElement.parentElement as HTMLElement;
  const texts = (selector: string) =>
    [...page().querySelectorAll(selector)].map(({ textContent }) => textContent.trim());
  const label = () => texts('.trigger')[0];
  const columns = () => texts('[role="listbox"]');

  async function press(name: string) {
    const buttons = [...page().querySelectorAll('button')];
    buttons.find(({ textContent }) => textContent.trim() === name)!.click();
    await fixture.whenStable();
  }

  beforeEach(() => {
    // The two spies are shared by all tests, and calls left from one would spoil the counts of the
    // next.
    vi.clearAllMocks();
    localStorage.clear();
    TestBed.configureTestingModule({
      providers: [
        ...serviceProviders,
        { provide: ErrorService, useValue: { showError, httpError: showError } },
        { provide: DialogService, useValue: { fill } },
      ],
    });
    // The picker reads the company and the accepted way while it is being created, so both must be
    // stored before `create`.
    storage = TestBed.inject(LocalStorageService);
    storage.saveData('DrhCurrentHierarchy', { id: '0412', nom: 'Horizon' });
    storage.saveData('DrhHierarchyTree', '[]');
  });

  it('shows what belongs to the last choice, and makes the accepted level that of all pages', async () => {
    await create({ title: 'Entity' });
    expect(label()).toBe('');
    // With two levels to choose from, the label becomes `originalTitle`, which is empty here; the
    // button is therefore found by an empty text.
    await press('');
    await press('Paris');
    await press('Lyon');
    await answer(below('Lyon'), [{ ...node('Office', ''), type: 31 }]);
    // Lyon was chosen after Paris, so the wish for Paris has been dropped and its late answer must
    // not add a column.
    await answer(below('Paris'), [node('Late', '31')]);
    await vi.waitFor(() => expect(columns()).toHaveLength(2));
    expect(columns()[1]).toBe('Office');

    await press('Office');
    // An empty level brings one message and no column, but leaves the chosen way as it was, so
    // Office can still be accepted.
    await answer(below('Office'), []);
    await vi.waitFor(() => expect(showError).toHaveBeenCalledOnce());
    await press('Valider');

    const path = [
      { name: 'Lyon', value: 'Lyon', type: '87', nivAdhMin: '' },
      { name: 'Office', value: 'Office', type: '31', nivAdhMin: '' },
    ];
    expect(JSON.parse(storage.getData('DrhHierarchyTree'))).toEqual(path);
    expect(emitted).toHaveBeenCalledExactlyOnceWith(path[1]);
    expect(label()).toBe('Office');
    expect(columns()).toEqual([]);
  });

  it('ends at the firms for a host of its own, whose choice no page follows', async () => {
    await create({ id: 'OwnKey', isFirmeFilter: true, filter: '12' }, [node('Group', '31')]);
    expect(label()).toBe('Horizon');
    await press('Horizon');
    // Nothing is chosen yet, so `accept` returns before it closes the panel. That is why 'Group'
    // can be pressed next without opening it again.
    await press('Valider');
    expect(emitted).not.toHaveBeenCalled();

    await press('Group');
    await answer(below('Group', '12'), [paris, lyon]);
    await vi.waitFor(() => expect(columns()).toHaveLength(2));
    await press('Paris');
    await press('Valider');
    expect(JSON.parse(storage.getData('OwnKey'))).toMatchObject([
      { name: 'Group' },
      { name: 'Paris' },
    ]);
    expect(storage.getData('DrhHierarchyTree')).toBe('[]');
  });

  it('leads back to the company, which has the figures of all levels above its firms', async () => {
    const top = { name: 'HORIZON', value: 'Top', type: '85' };
    storage.saveData('DrhInitialHierarchyTree', [top]);
    await create({ isFirmeFilter: true, offersCompany: true }, [node('Group', '31'), paris]);
    const choose = async (...names: string[]) => {
      // The array is built before the first press, so `label()` is the button's text at that
      // moment and opens the panel.
      for (const name of [label(), ...names]) await press(name);
      return [label(), emitted.mock.lastCall?.[0]];
    };
    expect(await choose('Paris', 'Valider')).toMatchObject(['Paris', { type: '87' }]);
    // The company is accepted at once, without 'Valider'.
    expect(await choose('Toutes les firmes')).toEqual(['HORIZON', top]);
    expect(await choose('Paris', 'Valider')).toMatchObject(['Paris', { type: '87' }]);
    // Group lies above the firms and has no firm id, so `validate` accepts the initial tree in its
    // place.
    expect(await choose('Group', 'Valider')).toEqual(['HORIZON', top]);
  });

  it('stays closed without any level, until a reset finds some', async () => {
    await create({ title: 'Entity', originalTitle: 'Any entity' }, []);
    await press('Entity');
    // The first message comes from the empty answer during `create`, the second from pressing the
    // button of a picker that has nothing to offer.
    expect(showError.mock.calls.map(([, message]) => message)).toEqual([
      "Aucun sous-niveau n'a été trouvé pour cette hiérarchie",
      "Vous ne pouvez pas choisir d'autres firmes.",
    ]);
    expect(texts('.panel')).toEqual([]);

    // A changed input while `reset` is true clears the refusal and asks for the first level again.
    fixture.componentRef.setInput('reset', true);
    await fixture.whenStable();
    await answer(root, [paris]);
    await arrived();
    await press('Any entity');
    expect(columns()).toEqual(['Paris']);
  });

  it('asks again for levels that could not be had', async () => {
    await create({ title: 'Entity' }, [], 500);
    // A failed request is remembered as missing, not as refused, so this press opens the panel and
    // asks once more.
    await press('Entity');
    await answer(root, [paris]);
    await vi.waitFor(() => expect(columns()).toEqual(['Paris']));
    expect(showError).toHaveBeenCalledOnce();
  });
});
