/*
 * Gives an HR account the contacts for one of its companies; the people and numbers are the same
 * for each company.
 */
import type { FastifyInstance } from 'fastify';
import { companyOf } from '../hr-account.ts';

const manager = (nom: string, telephone: string) => ({
  nom,
  email: `${nom.toLowerCase().replace(' ', '.')}@exemple.fr`,
  telephone,
});

export function contactRoutes(app: FastifyInstance): void {
  app.get<{ Params: { companyId: string } }>('/backoffice/api/contacts/:companyId', (request) => {
    companyOf(request, request.params.companyId);
    return {
      id: 12,
      charge_compte: manager('Laure Bonnet', '01 40 00 01 01'),
      consultant: null,
      gestionnaire_adhesion: manager('Hugo Pasquier', '01 40 00 01 02'),
      responsable_gestion: manager('Nora Salmon', '01 40 00 01 03'),
      responsable_cotisation: manager('Denis Royer', '01 40 00 01 04'),
      email: 'gestion@exemple.fr',
      telephone: '01 40 00 00 00',
      fax: '',
    };
  });
}
