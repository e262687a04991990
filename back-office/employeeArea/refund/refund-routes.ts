/*
 * Serves a family's reimbursements as a filtered list, as monthly statements and as spending
 * statistics. Every route starts from the family behind the request and the lines reimbursementsOf
 * keeps for it, which is why the figures agree with each other. The routes select the lines or
 * name the statement, and the neighbouring modules shape the answers.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { familyOf } from '../../login/sessions.ts';
import { Refusal } from '../../tools/refusal.ts';
import { prestation } from './prestation.ts';
import { reimbursementsOf } from './reimbursements.ts';
import { statementPdf, statementsOf } from './statements.ts';
import { type Period, paidByPlan, payers, periodStart, spendingByAct } from './statistics.ts';

interface Filter {
  tiersPayant?: 'O' | 'N';
  prenom?: string[];
  dateDebut?: string;
  dateFin?: string;
}

/**
 * Both sides are YYYY-MM-DD, so comparing text compares dates, and a payment on the first day
 * counts. The period goes by payment date, whereas the list's dateDebut and dateFin go by care
 * date.
 */
function linesOfPeriod(request: FastifyRequest<{ Body: { period: Period } }>) {
  const start = periodStart(request.body.period, new Date());
  return reimbursementsOf(familyOf(request)).filter(({ paidOn }) => paidOn >= start);
}

export function refundRoutes(app: FastifyInstance): void {
  app.post<{ Body: { filtre: Filter } }>('/zeph/reimbursementsV2', (request) => {
    const { tiersPayant, prenom, dateDebut = '', dateFin = '9999' } = request.body.filtre;
    // Only O selects third-party payments; N or no value selects the rest, never both. The names
    // in prenom must come in lower case to match.
    const lines = reimbursementsOf(familyOf(request)).filter(
      ({ payment, person, careDate }) =>
        (payment === 'third party') === (tiersPayant === 'O') &&
        (!prenom || prenom.includes(person.firstname.toLowerCase())) &&
        careDate >= dateDebut &&
        careDate <= dateFin,
    );
    // The lines come newest payment first, so the last one carries the oldest payment date of the
    // answer.
    const prestations = lines.map(prestation);
    return {
      prestations,
      cleDernierePrestation: {
        dateRemboursement: prestations.at(-1)?.cle.dateRemboursement ?? '',
      },
    };
  });

  app.get('/backoffice/api/decompte/pdf/url', (request) => statementsOf(familyOf(request)));

  app.post<{ Body: { nomPDF: string } }>('/backoffice/api/decompte/pdf', (request, reply) => {
    const file = statementPdf(familyOf(request), request.body.nomPDF);
    if (!file) throw new Refusal(404, { message: 'No such statement' });
    return reply.type('text/plain').send(file);
  });

  app.post<{ Body: { period: Period; actFamily?: string } }>(
    '/backoffice/api/statistics/reimbursements',
    (request) => {
      const { actFamily } = request.body;
      return payers(
        linesOfPeriod(request).filter(({ family }) => !actFamily || family === actFamily),
      );
    },
  );

  app.post<{ Body: { period: Period; prenom?: string } }>(
    '/backoffice/api/statistics/acts',
    (request) => {
      // Compared as it stands, unlike the list's names, which are matched in lower case.
      const { prenom } = request.body;
      return spendingByAct(
        linesOfPeriod(request).filter(({ person }) => !prenom || person.firstname === prenom),
      );
    },
  );

  app.post<{ Body: { period: Period } }>('/backoffice/api/statistics/quorvane', (request) =>
    paidByPlan(linesOfPeriod(request)),
  );
}
