/*
 * Shows the button styles side by side, on buttons and on links, with a disabled row below. The
 * class is empty: nothing here reacts to a click except the links, which lead to the sample list.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';

/**
 * The links are plain hrefs with '#/samples', which works without RouterLink because the router
 * keeps its address in the hash. The icon button needs its aria-label, as it has no text to be
 * named by.
 */
@Component({
  selector: 'quorvane-buttons-sample',
  template: `
    <a class="btn btn-link btn-back" href="#/samples">Retour à la liste</a>
    <section class="card">
      <header class="card-head">
        <h2>Buttons</h2>
        <button type="button" class="btn btn-icon" aria-label="Fermer">
          <span class="im-fermer"></span>
        </button>
      </header>
      <div class="card-body">
        <div class="btn-row">
          <button type="button" class="btn btn-primary">Valider</button>
          <button type="button" class="btn btn-secondary">
            <span class="im-filtres"></span>Filtres
          </button>
          <button type="button" class="btn btn-secondary btn-danger">Supprimer</button>
          <button type="button" class="btn btn-link">Annuler</button>
          <a class="btn btn-link" href="#/samples"><span class="im-document"></span>Décompte</a>
        </div>
        <div class="btn-row">
          <button type="button" class="btn btn-primary" disabled>Valider</button>
          <button type="button" class="btn btn-secondary" disabled>Voir plus</button>
          <button type="button" class="btn btn-link" disabled>Annuler</button>
        </div>
      </div>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ButtonsSample {}
