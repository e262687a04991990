/** The lists by the names that their files and exports have. */
export type MovementListKind =
  | 'adhesions'
  | 'adhesionsFinalisees'
  | 'Dispenses'
  | 'Modifications'
  | 'Radiations'
  | 'Portabilités'
  | 'Tous';

export interface MovementList {
  kind: MovementListKind;
  /** Translation key of its tab. */
  label: string;
  /** Its part of the address. */
  path: string;
  /** Fields of the rows, in the order in which they show. */
  columns: readonly string[];
  /** The back office's names of fields that have another, or that no column shows. */
  names?: Readonly<Record<string, string>>;
  /** The column that sorts the list at first. */
  sort: string;
}

/** What an address asks of the lists: `/mon-espace-drh/frais?opened=Dispenses&status=Dispensé`. */
export interface MovementListQuery {
  /** The list to open; without one, the first. */
  opened?: MovementListKind;
  /** Narrows it to a status, as the back office writes it; one that nobody has narrows nothing. */
  status?: string;
}

/** In the order of their tabs. */
export const movementLists: readonly MovementList[] = [
  {
    kind: 'adhesions',
    label: 'Adhésions en cours',
    path: 'adhesions',
    columns: ['nomFamille', 'prenom', 'statut', 'dateStatut', 'dateEffet', 'datePreAdhesion'],
    names: { dateEffet: 'dateEffetContrat' },
    sort: 'dateEffet',
  },
  {
    kind: 'adhesionsFinalisees',
    label: 'Adhésions finalisées',
    path: 'adhesions/finalized',
    columns: ['nom', 'prenom', 'statut', 'dateStatut', 'dateEffetContrat'],
    names: { nom: 'nomFamille', dateStatut: 'datePreAdhesion' },
    sort: 'nom',
  },
  {
    kind: 'Dispenses',
    label: 'Dispenses',
    path: 'dispenses',
    columns: ['nomFamille', 'prenom', 'statut', 'dateStatut'],
    names: { datePreAdhesion: 'datePreAdhesion' },
    sort: 'prenom',
  },
  {
    kind: 'Modifications',
    label: 'Modifications',
    path: 'modifications',
    columns: ['nomFamille', 'prenom', 'dateCreation', 'modification'],
    sort: 'prenom',
  },
  {
    kind: 'Radiations',
    label: 'Radiations',
    path: 'radiations',
    columns: ['nomFamille', 'prenom', 'dateFinRegime', 'topPortabilite'],
    sort: 'prenom',
  },
  {
    kind: 'Portabilités',
    label: 'Portabilité',
    path: 'portabilites',
    columns: ['nomFamille', 'prenom', 'dateDebPortabilite', 'dateFinPortabilite', 'dateFinRegime'],
    sort: 'prenom',
  },
  {
    kind: 'Tous',
    label: 'Tous les mouvements',
    path: 'tous',
    columns: ['nomFamille', 'prenom', 'statut', 'dateStatut', 'topPortabilite'],
    names: { statut: 'status', dateStatut: 'dateFinRegime' },
    sort: 'nomFamille',
  },
];
