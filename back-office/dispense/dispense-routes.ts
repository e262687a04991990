/*
 * Serves the exemption from the company cover: whether it is offered, the motives with what they
 * ask for, and a blank certificate for the employer. The request for an exemption itself is only
 * acknowledged, without changing the enrolment.
 */
import type { FastifyInstance } from 'fastify';
import { companies } from '../drh/companies.ts';
import { accountOf } from '../login/sessions.ts';
import { type ForLogin, enrolmentOf } from '../membership/enrolment-access.ts';
import { gatewayOk } from '../tools/gateway.ts';
import { pdf } from '../tools/pdf.ts';
import { dispenseDefinitions, dispenseLabels } from './motives.ts';

/**
 * Chosen by its position in `companies`, so reordering that list moves the exception to another
 * company.
 */
const companyWithoutExemption = Number(companies[2].id);

export function dispenseRoutes(app: FastifyInstance): void {
  app.post<{ Body: { hierarchie: string } }>('/zeph/libelles-dispense', (request) => {
    accountOf(request);
    // Comparing as numbers makes leading zeros irrelevant: "0041" and "41" would name the same
    // company.
    const isActive = Number(request.body.hierarchie) !== companyWithoutExemption;
    return { ...gatewayOk, dispense: { active: isActive ? 'O' : 'N' }, libelles: dispenseLabels };
  });

  app.get('/backoffice/api/dispenseMotifDescription', (request) => {
    accountOf(request);
    return dispenseDefinitions;
  });

  app.post<ForLogin>('/backoffice/api/membership/:login/dispense', (request) => {
    enrolmentOf(request);
    return {};
  });

  app.get<ForLogin>('/backoffice/api/documents/userId/:login/attestation', (request) => {
    enrolmentOf(request);
    return pdf('Attestation de l’employeur', [
      'Nom du salarié : ________________________________________',
      '',
      'Part de la cotisation dans le salaire brut : __________ %',
      '',
      'Fait à ____________________, le ____________________',
      '',
      'Cachet et signature de l’employeur :',
    ]);
  });
}
