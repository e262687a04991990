import type { Routes } from '@angular/router';
import { notAvailable } from './not-available-route';
import { UserResolver } from './user-resolver';

const routes: Routes = [
  notAvailable('tableau-de-bord', { title: 'Dashboard' }),
  notAvailable('presentation', { title: 'Présentation' }),
  notAvailable('services', { title: 'Services +' }),
  notAvailable('services/:id', { title: 'Services +' }),
  notAvailable('frais', { title: 'Liste frais médicaux' }),
  notAvailable('frais/fiche-salarie/:employeeId', { title: 'Fiche salarié' }),
  notAvailable('frais/modification', { title: 'Modification' }),
  notAvailable('frais/modification/:searchHash'),
  notAvailable('frais/modification-par-numSS/:routeName/:socialSecurityNumber'),
  notAvailable('frais/radiation', { title: 'Radiation' }),
  notAvailable('frais/radiation/:searchHash'),
  notAvailable('frais/radiation-par-numSS/:routeName/:socialSecurityNumber', {
    title: 'Radiation par num SS',
  }),
  notAvailable('contact'),
  notAvailable('resiliation'),
  notAvailable('faq/salarie', { title: 'FAQ Salarié' }),
  notAvailable('faq/rh', { title: 'FAQ DRH' }),
  notAvailable('pre-adhesion', { title: 'Pré-adhésion' }),
  notAvailable('profil', { title: 'Profil' }),
  notAvailable('identifiant'),
  notAvailable('adhesion/:adherentLogin', { title: 'Adhésion' }),
  ...['contract', 'information', 'beneficiary', 'bank', 'validation'].map((step) =>
    notAvailable(`adhesion/:adherentLogin/${step}`, {
      title: 'Adhésion',
      resolve: { user: UserResolver },
    }),
  ),
  notAvailable('documents', { title: 'Documents' }),
  notAvailable('prevoyance', { title: 'Liste sinistres' }),
  notAvailable('prevoyance/fiche-sinistre', { title: 'Fiche sinistre' }),
  notAvailable('prevoyance/fiche-sinistre/:sinisterHash', { title: 'Fiche sinistre' }),
  notAvailable('prevoyance/fiche-sinistre/joindre-justificatif/:sinisterHash', {
    title: "Envoi d'un justificatif manquant prévoyance",
  }),
  notAvailable('declaration-de-sinistre', { title: 'Déclaration de sinistre' }),
  notAvailable('liens', { title: 'Liens utiles' }),
  notAvailable('lexique', { title: 'Lexique' }),
];

export default routes;
