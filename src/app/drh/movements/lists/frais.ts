import { LowerCasePipe } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  Injector,
  computed,
  inject,
  input,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { ServiceResult } from '@app/core/http/service-result';
import { oneAtATime } from '@app/core/load/one-at-a-time';
import { type ScreenLoad, screenLoad } from '@app/core/load/screen-load';
import { SaveFile } from '@app/core/platform/save-file';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { formatDate } from '@app/core/reference/dates';
import { stripAccents } from '@app/core/reference/texts';
import { listSearchForm, noSearch, readSearch } from '@app/drh/table/list-search';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { Tabs } from '@app/ui/tabs/tabs';
import { MovementActions } from '../actions/movement-actions';
import { goOnInList } from '../actions/go-on-in-list';
import type { ActionId } from '../actions/row-actions';
import { DrhFraisService, type MovementRows } from './drh-frais-service';
import { FilterMedicalForm } from './filter-medical-form';
import { type MovementList, type MovementListKind, movementLists } from './movement-lists';
import type { EmployeeMovementRow } from './movement-rows';
import { searchRows } from './movement-search';
import { Table } from './table';

/** `/mon-espace-drh/frais`: who joins the company's health cover, who changes it and who leaves. */
@Component({
  selector: 'quorvane-frais',
  imports: [
    FilterMedicalForm,
    ListState,
    LowerCasePipe,
    Page,
    RouterLink,
    Table,
    Tabs,
    TranslatePipe,
  ],
  templateUrl: './frais.html',
  styleUrl: '../../table/list-page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Frais {
  /** What the address asks for, see `MovementListQuery`. */
  readonly opened = input<MovementListKind>();
  readonly status = input<string>();

  private readonly service = inject(DrhFraisService);
  private readonly actions = inject(MovementActions);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly files = inject(SaveFile);
  private readonly translate = inject(TranslateService);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly injector = inject(Injector);

  protected readonly company = this.hierarchies.getCurrentHierarchy();
  private readonly isDispense = !!this.hierarchies.getInitialHierarchyTree()[0]?.dispense;
  private readonly lists = movementLists.filter(
    ({ kind }) => kind !== 'Dispenses' || this.isDispense,
  );
  protected readonly tabs = this.lists.map(({ kind, label }) => ({ value: kind, label }));
  private readonly first = computed(() => {
    const kind = this.opened();
    return kind && this.lists.some((list) => list.kind === kind) ? kind : 'adhesions';
  });
  protected readonly current = linkedSignal<string>(this.first);
  protected readonly list = computed(
    () => this.lists.find(({ kind }) => kind === this.current()) ?? movementLists[0],
  );
  protected readonly columns = computed(() => {
    const { columns, sort } = this.list();
    return columns.map((def) => ({ def, sort: def === sort }));
  });

  /** The rows last received of each list; a later failure leaves them there. */
  private readonly received = signal<Partial<Record<MovementListKind, EmployeeMovementRow[]>>>({});
  /** In which they were received. */
  private readonly language = signal(this.translate.currentLang());
  private readonly running = new Map<MovementList, Promise<ServiceResult<MovementRows>>>();
  protected readonly stopDate = signal('');
  /** The back office knows the language that people choose, and may write statuses in it. */
  private readonly reading = screenLoad(
    () => ({ list: this.list(), language: this.translate.currentLang() }),
    ({ list }) => this.read(list),
    { spinner: false },
  );
  protected readonly load: ScreenLoad<unknown> = {
    ...this.reading,
    answer: computed(() => this.received()[this.list().kind]),
  };

  protected readonly form = listSearchForm();
  protected readonly search = signal(noSearch);
  /** The status that the address asks for, until people choose another list or search. */
  private readonly asked = linkedSignal(this.status);
  protected readonly question = computed(() => {
    // A status that was chosen in one language means nothing in another.
    const [list, search, language] = [this.list(), this.search(), this.language()];
    // A search is about people of any status. Back to the address leaves the list and the search in view.
    const isFromAddress = list.kind === this.first() && search === noSearch;
    return { list, search, language, status: isFromAddress ? this.asked() : undefined };
  });
  protected readonly rows = computed(() => {
    const rows = this.received()[this.list().kind];
    return rows && searchRows(rows, this.search());
  });
  private readonly table = viewChild(Table);
  protected readonly count = computed(() => this.table()?.rows().length);
  protected readonly entity = computed(
    () => this.search().entity?.name ?? this.company?.nomSweb ?? '',
  );
  protected readonly formatDate = formatDate;

  constructor() {
    this.actions.doneElsewhere.pipe(takeUntilDestroyed()).subscribe(() => this.readAnew());
  }

  protected openList(list: string): void {
    this.asked.set(undefined);
    this.current.set(list);
  }

  protected validSearch(isSearch: boolean): void {
    this.asked.set(undefined);
    this.search.set(isSearch ? readSearch(this.form) : noSearch);
    if (!isSearch) return;
    if (this.current() === 'Tous') this.reading.again();
    else this.current.set('Tous');
  }

  protected async act(id: ActionId, row: EmployeeMovementRow): Promise<void> {
    const outcome = await this.actions.run(id, row);
    if (outcome === 'notAsked') return;
    if (outcome === 'done') this.settle(row);
    this.readAnew();
  }

  /** Until the list has been read anew, a further press on the row would decide twice about the same person. */
  private settle({ id }: EmployeeMovementRow): void {
    const { kind } = this.list();
    this.received.update((received) => ({
      ...received,
      [kind]: received[kind]?.map((row) =>
        row.id === id
          ? { ...row, actions: row.actions.filter((action) => action.id === 'see') }
          : row,
      ),
    }));
  }

  private readAnew(): void {
    // What is on its way may not know of the change.
    this.running.clear();
    this.reading.again();
  }

  protected readonly exportList = oneAtATime(async () => {
    const { kind } = this.list();
    const { term, startAt, endAt, entity } = this.search();
    const isNumber = /^\d+$/.test(term);
    const file = await this.loader.withLoader(() =>
      this.service.getExcelList({
        startDate: startAt,
        endDate: endAt,
        listType: stripAccents(kind).toLowerCase(),
        nom: isNumber ? '' : term,
        numSS: isNumber ? term : '',
        firme: entity,
      }),
    );
    if (!this.errors.isDone(file)) return;
    const name = this.translate.instant(`drh.frais.filename.${kind}`);
    await this.files.save(file.data, `${name}.xls`);
  });

  /** Thousands of rows take their time: they are on their way while the first word is typed. */
  protected prepareSearch(): void {
    const all = movementLists.find(({ kind }) => kind === 'Tous')!;
    if (!this.received().Tous) void this.read(all);
  }

  /** Whoever asks for a list that is on its way gets that one. */
  private read(list: MovementList): Promise<ServiceResult<MovementRows>> {
    const running = this.running.get(list);
    if (running) return running;
    const reading = this.service.getList(list, this.company?.id ?? '');
    this.running.set(list, reading);
    void reading.then((result) => {
      if (this.running.get(list) !== reading) return;
      this.running.delete(list);
      if (result.success) this.install(list.kind, result.data);
    });
    return reading;
  }

  private install(kind: MovementListKind, { rows, datastop }: MovementRows): void {
    goOnInList(this.injector);
    const language = this.translate.currentLang();
    const others = language === this.language() ? this.received() : {};
    this.language.set(language);
    this.received.set({ ...others, [kind]: rows });
    if (kind === 'Tous') this.stopDate.set(datastop.replaceAll('.', '/'));
  }
}
