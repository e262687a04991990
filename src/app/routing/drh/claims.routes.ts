import type { Routes } from '@angular/router';
import { notAvailable } from '../not-available-route';

/** Disability and death claims. */
export const claimsRoutes: Routes = [
  notAvailable('prevoyance', { title: 'Liste sinistres' }),
  notAvailable('prevoyance/fiche-sinistre', { title: 'Fiche sinistre' }),
  notAvailable('prevoyance/fiche-sinistre/:sinisterHash', { title: 'Fiche sinistre' }),
  notAvailable('prevoyance/fiche-sinistre/joindre-justificatif/:sinisterHash', {
    title: "Envoi d'un justificatif manquant prévoyance",
  }),
  notAvailable('declaration-de-sinistre', { title: 'Déclaration de sinistre' }),
];
