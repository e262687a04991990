import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { getZephDate } from '@app/core/reference/dates';
import type { InsuredLookupRecord } from '../lookup/found-employee';
import type { RadiationReason } from './radiation-rules';

/** What is on the screen; questions that are not asked have no answer. */
export interface RadiationAnswers {
  reason?: RadiationReason | '';
  date?: DateFieldValue;
  mutationSociety?: string | null;
  reasonOther?: string | null;
  radiationCertificate?: string | null;
  keepWarranty?: string | null;
  goPortability?: string | null;
  portabilityDuration?: number | null;
  email?: string | null;
}

/** Fields of the gateway's record that nobody is told of, its password first. */
const kept = [
  'context',
  'cleMtc',
  'clotureDateRegime',
  'codeCategoriePersonne',
  'codeCompagnie',
  'idProduit',
  'libelleCheminProduit',
  'libelleCompagnie',
  'libelleNiveau',
  'loginNelvora',
  'numeroContrat',
  'numeroConvention',
  'passwordNelvora',
  'siglePpt',
];

/** The rest of the record goes out as it came, with the answers. */
export function radiationRequest(
  record: InsuredLookupRecord,
  answers: RadiationAnswers,
  companyId: string | undefined,
) {
  const passedOn = Object.entries(record).filter(([field]) => !kept.includes(field));
  const date = getZephDate(answers.date);
  return {
    ...Object.fromEntries(passedOn),
    idHierarchy: companyId,
    dateSaisie: date,
    motifRadiation: answers.reason === 'autre' ? answers.reasonOther : answers.reason,
    dureePortabilite: answers.portabilityDuration ?? null,
    coutTiersPayant: 'N',
    coutCertificationRadiation: yesOrNo(answers.radiationCertificate),
    coutK22: yesOrNo(answers.keepWarranty),
    aniOrNani: yesOrNo(answers.goPortability),
    dateEffetPortabilite: date,
    mutationSociety: answers.mutationSociety ?? null,
    adresseMailPerso: record.adresseInet,
    adresseInet: answers.email ?? null,
  };
}

export type RadiationRequest = ReturnType<typeof radiationRequest>;

const yesOrNo = (answer: string | null | undefined) => (answer === '1' ? 'O' : 'N');
