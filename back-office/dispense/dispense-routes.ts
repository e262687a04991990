import type { FastifyInstance } from 'fastify';
import { accountOf } from '../login/sessions.ts';
import { gatewayOk } from '../tools/gateway.ts';

/** What is asked of an employee who is covered elsewhere. */
const motives = [
  {
    codeMotif: 'CMC',
    libelle: 'Couverture par la mutuelle de mon conjoint',
    type: [
      {
        code: 'D911',
        libelleJustificatif: [
          {
            typeCode: 'DECL',
            periodiciteTypeDispense: 'DI1',
            presenceDateEcheance: 'N',
            presenceCompagnie: 'O',
            presenceContrat: 'O',
            presenceAnienneSociete: 'O',
            libelle: '',
          },
        ],
      },
    ],
  },
  {
    codeMotif: 'CDD',
    libelle: 'Contrat de travail de moins de douze mois',
    type: [
      {
        code: 'R242',
        libelleJustificatif: [
          {
            typeCode: 'JUST',
            periodiciteTypeDispense: 'DI1',
            presenceDateEcheance: 'O',
            libelle: 'ATTESTATION DE VOTRE ASSUREUR',
          },
        ],
      },
    ],
  },
];

export function dispenseRoutes(app: FastifyInstance): void {
  app.post('/zeph/libelles-dispense', (request) => {
    accountOf(request);
    return { ...gatewayOk, dispense: { active: 'O' }, libelles: motives };
  });
}
