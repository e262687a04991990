/*
 * Maps the claims addresses of the HR area to pages that are downloaded when first opened. The
 * table is spread into the children of the HR root route, whose company check therefore stands
 * before these pages.
 */
import type { Routes } from '@angular/router';
import type { PageData } from '@app/frame/page-data';
import { askBeforeLeaving } from '../ask-before-leaving';

/**
 * With and without a hash the sheet is two routes, so the router builds the page anew between them
 * although they share this loader.
 */
const sheet = () =>
  import('@app/drh/claims/sheet/rh-fiche-sinistre').then((m) => m.RhFicheSinistre);

/** Disability and death claims. */
export const claimsRoutes: Routes = [
  {
    path: 'prevoyance',
    title: 'Liste sinistres',
    loadComponent: () => import('@app/drh/claims/list/rh-prevoyance').then((m) => m.RhPrevoyance),
  },
  { path: 'prevoyance/fiche-sinistre', title: 'Fiche sinistre', loadComponent: sheet },
  {
    path: 'prevoyance/fiche-sinistre/:sinisterHash',
    title: 'Fiche sinistre',
    loadComponent: sheet,
  },
  {
    path: 'prevoyance/fiche-sinistre/joindre-justificatif/:sinisterHash',
    title: "Envoi d'un justificatif manquant prévoyance",
    data: { readsItsLink: true },
    canDeactivate: [askBeforeLeaving('employeeArea.message.leaveRequest')],
    // readsItsLink tells LinkStrategy to build the page anew when another hash is opened over it.
    loadComponent: () =>
      import('@app/drh/claims/sheet/justificatif-sinistre').then((m) => m.JustificatifSinistre),
  },
  {
    path: 'declaration-de-sinistre',
    title: 'Déclaration de sinistre',
    data: { litEntry: '/mon-espace-drh/prevoyance' } satisfies PageData,
    canDeactivate: [askBeforeLeaving('drh.sinisterDeclaration.leaveDeclaration')],
    // litEntry names the claims list, as this address does not lie under it.
    loadComponent: () =>
      import('@app/drh/claims/declaration/rh-sinistres-declaration').then(
        (m) => m.RhSinistresDeclaration,
      ),
  },
];
