/*
 * Shows the cover figures of a hierarchy level as tiles and opens the export dialog. The level
 * starts from the host's input and can then be changed here; each new level loads its counters,
 * from which the tiles are built. Apart from that path, one form is kept in request and lent to
 * the dialog, so that an export left unfinished can be taken up again.
 */
import {
  ChangeDetectionStrategy,
  Component,
  computed,
  inject,
  input,
  linkedSignal,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import type { HierarchyPathEntry } from '@app/records/company/drh-hierarchy';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DialogService } from '@app/ui/dialog/dialog-service';
import { ListState } from '@app/ui/list-state/list-state';
import { HierarchyFilter } from '../hierarchy/hierarchy-filter';
import type { MovementListQuery } from '../movements/lists/movement-lists';
import { DrhDashboardService } from './drh-dashboard-service';
import { ExportModal } from './export/export-modal';
import { presenceForm } from './export/presence-request';

interface PresenceTile {
  /** Translation keys. */
  title: string;
  desc: string;
  /**
   * May be missing, as the counter is passed on without a default.
   */
  value?: number;
  /** Where the people behind the figure are listed. */
  people: MovementListQuery;
}

/** How many people the company's health cover has today, and the export that names them. */
@Component({
  selector: 'quorvane-present-state',
  imports: [HierarchyFilter, ListState, RouterLink, TranslatePipe],
  templateUrl: './present-state.html',
  styleUrls: ['./figures-block.scss', './present-state.scss'],
  host: { '[hidden]': 'prevoyance() || loadPrevoyance()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PresentState {
  readonly firmeTreePresenceLast = input<HierarchyPathEntry>();
  readonly enDate = input('');
  /** The company has disability and death cover alone; the answer is still awaited. */
  readonly prevoyance = input(false);
  readonly loadPrevoyance = input(false);
  /** Employees ask for their exemption online. */
  readonly isDispense = input(false);

  private readonly dashboard = inject(DrhDashboardService);
  private readonly dialogs = inject(DialogService);
  private readonly translate = inject(TranslateService);
  private readonly company = inject(DrhHierarchyService).getCurrentHierarchy();

  /**
   * Can be set here, but goes back to the host's level whenever that input changes, which discards
   * the level chosen meanwhile.
   */
  protected readonly level = linkedSignal(this.firmeTreePresenceLast);
  /** The lists of employees know no firm, so that they hold the people of the whole company's figures alone. */
  protected readonly list = computed(() =>
    this.level()?.value === this.firmeTreePresenceLast()?.value ? '/mon-espace-drh/frais' : null,
  );
  /**
   * Having no level is turned into null, a key of its own, and back into undefined for the
   * service. A missing company is sent as an empty id.
   */
  protected readonly load = screenLoad(
    () => this.level() ?? null,
    (level) => this.dashboard.presenceDashboard(this.company?.id ?? '', level ?? undefined),
    { spinner: false, fresh: true },
  );
  /**
   * Undefined until the counters are there, so that no tile shows without an answer behind it.
   */
  protected readonly tiles = computed((): PresenceTile[] | undefined => {
    const counters = this.load.answer();
    if (!counters) return undefined;
    // The order matters: the exemption tile must stay last, since it is taken off by position
    // below.
    const tiles: PresenceTile[] = [
      {
        title: 'Personnes assurées',
        value: counters.counterCoveredCollaborators,
        people: { opened: 'Tous', status: 'Affilié' },
        desc: 'Personnes couvertes par le contrat de complémentaire santé de l’entreprise.',
      },
      {
        title: 'Ex-collaborateurs en portabilité',
        value: counters.counterPortCollaborators,
        people: { opened: 'Portabilités' },
        desc: 'Anciens collaborateurs, ayant quitté l’entreprise, mais bénéficiant toujours de la complémentaire santé de l’entreprise au titre de leur portabilité.',
      },
      {
        title: 'Collaborateurs dispensés',
        value: counters.counterDispCollaborators,
        people: { opened: 'Dispenses', status: 'Dispensé' },
        desc: 'Collaborateurs ayant choisi d’être dispensés de la complémentaire santé de l’entreprise (gestion des dispenses en ligne).',
      },
    ];
    // Without online exemptions only the first two tiles remain, the insured and the former
    // employees. A tile added in front of them would push one of these out.
    return this.isDispense() ? tiles : tiles.slice(0, 2);
  });

  /**
   * Created once with the component, outside the dialog, since the dialog's own state would not
   * outlast its closing.
   */
  private request = presenceForm(this.company);

  protected async exportPlanification(): Promise<void> {
    // The dialog works on this very form, not on a copy made here, so the answers typed are kept
    // without reading them back.
    const isSent = await this.dialogs.open(ExportModal, {
      heading: this.translate.instant('Demande état de présence') as string,
      button: 'close',
      inputs: { form: this.request },
    });
    // Only a request that went through brings a new form, with the company's name filled in and
    // the other answers at their defaults. Closing the dialog otherwise leaves the form as it was.
    if (isSent) this.request = presenceForm(this.company);
  }
}
