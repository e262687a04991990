/*
 * Shows notices, a table of reimbursements, a setting card and a card without entries. The table
 * is drawn from a fixed list. The setting card and its content share one signal: the card's opened
 * event sets it, which swaps the asterisks for a cancel button, and that button clears it again.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { SettingCard } from '@app/ui/setting-card/setting-card';

/**
 * Rows are tracked by act.name, so each name may occur once. data-label repeats the heading of its
 * column; the two have to change together. The look is appended to 'badge ': 'badge-ok' gives
 * 'badge badge-ok', and an empty look leaves the plain badge.
 */
@Component({
  selector: 'quorvane-cards-sample',
  imports: [SettingCard],
  template: `
    <p class="notice">Les remboursements affichés concernent le titulaire et ses ayants droit.</p>
    <p class="notice notice-ok">Vos coordonnées ont été mises à jour.</p>
    <p class="notice notice-warn">Votre contrat prend fin le 31/12/2026.</p>
    <p class="notice notice-danger">Une erreur est survenue. Veuillez réessayer.</p>

    <section class="card">
      <header class="card-head">
        <h2>Mes remboursements de Décembre 2026</h2>
        <a class="btn btn-link" href="#/samples"><span class="im-document"></span>Décompte</a>
      </header>
      <table class="table table-cards">
        <thead>
          <tr>
            <th>Acte</th>
            <th>Date</th>
            <th>État</th>
            <th class="amount">Montant</th>
          </tr>
        </thead>
        <tbody>
          @for (act of acts; track act.name) {
            <tr>
              <th scope="row" data-label="Acte">{{ act.name }}</th>
              <td data-label="Date">{{ act.date }}</td>
              <td data-label="État">
                <span [class]="'badge ' + act.look">{{ act.state }}</span>
              </td>
              <td data-label="Montant" class="amount">{{ act.amount }}</td>
            </tr>
          }
        </tbody>
      </table>
    </section>

    <quorvane-setting-card
      heading="Mot de passe"
      [isEditing]="isEditing()"
      (opened)="isEditing.set(true)"
    >
      @if (isEditing()) {
        <button type="button" class="btn btn-secondary" (click)="isEditing.set(false)">
          Annuler
        </button>
      } @else {
        *******
      }
    </quorvane-setting-card>

    <section class="card">
      <header class="card-head"><h2>Mes remboursements de Novembre 2026</h2></header>
      <p class="card-body soft">Vous n'avez aucun remboursement pour ce mois</p>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CardsSample {
  /**
   * The binding to the card goes one way, so the content changes only because the opened handler
   * sets this.
   */
  protected readonly isEditing = signal(false);
  /**
   * Dates and amounts are finished texts that no pipe formats, so a new row has to bring its own
   * comma and euro sign.
   */
  protected readonly acts = [
    {
      name: 'Consultation généraliste',
      date: '12/12/2026',
      state: 'Remboursé',
      look: 'badge-ok',
      amount: '18,50 €',
    },
    { name: 'Pharmacie', date: '09/12/2026', state: 'En cours', look: '', amount: '6,20 €' },
    {
      name: 'Optique',
      date: '02/12/2026',
      state: 'Document manquant',
      look: 'badge-warn',
      amount: '214,00 €',
    },
    {
      name: 'Ostéopathie',
      date: '01/12/2026',
      state: 'Refusé',
      look: 'badge-danger',
      amount: '0,00 €',
    },
  ];
}
