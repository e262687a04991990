/** The back office writes a list of up to four as fields with numbers. */
type Numbered<Name extends string> = Partial<Record<`${Name}${1 | 2 | 3 | 4}`, string>>;

export interface HealthNetworkRecord {
  /** "1", "2" or "3" */
  id: string;
  nom: string;
  /** The network's search; that of the first one carries the member's token there as `idJeton`. */
  lienGeolocalisation?: string;
}

export interface DescriptionRecord
  extends Numbered<'nomSpecialite'>, Numbered<'descriptionSpecialite'> {
  active: boolean;
  nomLame: string;
  nomReseau: string;
  baseLine: string;
  logo?: string;
}

export interface ApplicationRecord
  extends
    Numbered<'nomApplication'>,
    Numbered<'descriptionApplication'>,
    Numbered<'logoApplication'>,
    Numbered<'lienApplication'> {
  active: boolean;
  nomLame: string;
  introduction: string;
}

/** One category of services as the back office keeps it: what is not active is not published. */
export interface ServiceCategoryRecord<Description = DescriptionRecord[]> {
  active: boolean;
  geolocalisationActive: boolean;
  garantieActive: boolean;
  reseauSante?: HealthNetworkRecord | null;
  description?: Description | null;
  application?: ApplicationRecord | null;
  lameAvantage?: { active: boolean; titre: string; description: string } | null;
  lameDevis?: {
    active: boolean;
    titre: string;
    premiereDescription: string;
    deuxiemeDescription: string;
    titreBlocGauche: string;
    blocGauche: string;
    titreBlocDroite: string;
    blocDroite: string;
    libellePremierBouton?: string;
    lienPremierBouton?: string;
  } | null;
}

/** The expatriate edition has one description a record, and several records a category. */
export type BenefitsServiceRecord = ServiceCategoryRecord<DescriptionRecord>;
