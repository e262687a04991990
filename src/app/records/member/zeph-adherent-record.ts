import type { ZephAnswer } from '@app/core/http/zeph-context';
import type { ZephAddresses } from './member-address';

/** One person of the contract; the first of the list is the signed-in member. */
export interface ZephBeneficiary {
  /** "C" partner, "E" child, others. */
  situationFamilialle: string;
  prenom: string;
  nom: string;
  /** "DD/MM/YYYY" */
  dateNaissance: string;
  numeroInsee: string;
}

/** The member as the management-system gateway keeps it: texts only, "O" is yes. */
export interface ZephAdherentRecord extends ZephAnswer, ZephAddresses {
  idAdherent: string;
  loginN9: string;
  /** The login. */
  loginN70: string;
  partenaire: string;
  /** "DD/MM/YYYY" */
  dateDebut: string;
  /** 13 characters, a blank and the key. */
  numeroInsee: string;
  beneficiaires: ZephBeneficiary[];
  mail: string;
  numeroTelephonePortable: string;
  numeroTelephonePrive: string;
  envoiSMS: string;
  topEnvoiDecompteMail: string;
  ibanCotisation: string;
  titulaireCompteBanqueCotisation: string;
  iban: string;
  titulaireCompte: string;
  vipCodePaysBanque: string;
  domiciliationBanque: string;
  vipBic: string;
  vipCodeMonnaie: string;
}

/** What the back office adds about a person of the contract, known by first and last name. */
export interface BeneficiaryDetail {
  /** "1" is the insured person of the contract. */
  qualite: string;
  /** 13 characters, without key. */
  numeroInsee: string;
  prenom: string;
  nom: string;
  teletransmission: string;
  /** Empty for a person without third-party-payment card. */
  typeCarte: string;
  isIsante: string;
}
