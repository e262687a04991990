import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  computed,
  input,
  linkedSignal,
  model,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { openOnce } from '@app/drh/table/open-once';
import { OrderChoice } from '@app/drh/table/order-choice';
import { SortHeader } from '@app/drh/table/sort-header';
import type { SortOrder } from '@app/drh/table/sort-rows';
import { StylePaginator } from '@app/drh/table/style-paginator';
import { tablePages } from '@app/drh/table/table-pages';
import type { SinisterListRow } from '../sinister-record';
import { type ClaimKind, claimsOfKind, everyKind } from './claim-search';

/**
 * Claims in an order. The lists in the columns' titles choose from all of them, whatever was
 * searched. A row opens the claim's sheet.
 */
@Component({
  selector: 'quorvane-sinistre-table',
  imports: [NgTemplateOutlet, OrderChoice, RouterLink, SortHeader, StylePaginator, TranslatePipe],
  templateUrl: './sinistre-table.html',
  styleUrls: ['../../table/table.scss', './sinistre-table.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SinistreTable {
  readonly sinisterTable = input.required<SinisterListRow[]>();
  /** What the last search left of them. */
  readonly found = input.required<SinisterListRow[]>();
  readonly order = model.required<SortOrder>();

  /** The labels of the rows, which are the keys of their translations too. */
  protected readonly kindColumns = [
    { name: 'nature', title: 'Nature', choices: ['Décès', 'Incapacité', 'Invalidité'] },
    { name: 'statut', title: 'Statut', choices: ['Clos', 'Ouvert', 'Sans suite'] },
  ] as const;
  protected readonly sortable = [
    { column: 'nom', title: 'Nom prénom' },
    { column: 'dateOuverture', title: "Date d'ouverture" },
    { column: 'justificatifEnAttente', title: 'Justificatif en attente' },
  ];

  /** What those lists ask for; nothing until one is used, and again after a search or with new claims. */
  readonly kind = linkedSignal<SinisterListRow[], ClaimKind | undefined>({
    source: this.found,
    computation: () => undefined,
  });
  readonly rows = computed(() => {
    const kind = this.kind();
    return kind ? claimsOfKind(this.sinisterTable(), kind) : this.found();
  });
  protected readonly paging = tablePages(this.rows, this.order, this.rows);
  protected readonly openOnce = openOnce();

  protected isChosen(column: keyof ClaimKind, choice: string): boolean {
    return (this.kind() ?? everyKind)[column] === choice;
  }

  protected narrow(column: keyof ClaimKind, choice: string): void {
    this.kind.update((kind) => ({ ...everyKind, ...kind, [column]: choice }));
  }
}
