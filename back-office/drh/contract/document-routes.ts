/*
 * Lists the documents of a company's level and produces the PDF of a single one. Each kind of
 * document is one letter, which is a key of the name table; the strings of letters say which kinds
 * a list holds and in what order. Both routes go through companyOf first, which refuses companies
 * the account does not manage.
 */
import type { FastifyInstance } from 'fastify';
import { pdf } from '../../tools/pdf.ts';
import { companyOf } from '../hr-account.ts';

type Domain = '11' | '12';

const names: Record<string, string> = {
  L: 'Livret de garanties',
  N: "Notice d'information",
  I: "Contrat d'assistance",
  C: 'Guide des cotisations',
  H: 'Guide du contrat',
  G: 'Guide de la prévoyance',
  K: 'Modalités de remboursement',
  A: "Formulaire d'adhésion",
  M: 'Attestation médicale',
  R: 'Formulaire de radiation',
  D: 'Déclaration de décès',
  E: 'Déclaration d’incapacité',
  B: 'Désignation de bénéficiaire',
  S: 'Formalités en cas de sinistre',
  F: 'Entente préalable',
  U: "Carte d'assistance",
  X: 'Soutien psychologique',
};
/**
 * Every letter needs an entry in names, or the listed title becomes undefined. Domain '12' gives
 * seven documents, starting with L, N and G.
 */
const kinds: Record<Domain, string> = { '11': 'LNICHKAMRF', '12': 'LNGDEBS' };
const benefitsKinds = 'LNIUX';

/** A level for which the insurer has published nothing yet. */
const levelWithoutDocuments = '412003';

export function documentRoutes(app: FastifyInstance): void {
  app.get<{ Params: { levelId: string; companyId: string; domain: Domain; lang: string } }>(
    '/backoffice/api/documents/hr/:levelId/:companyId/:domain/:lang',
    (request) => {
      const { levelId, companyId, domain } = request.params;
      const company = companyOf(request, companyId);
      // Comes after companyOf, so this level of another account's company still gets the 403 and
      // not an empty list.
      if (levelId === levelWithoutDocuments) return [];
      const isBenefits = company.motcleHierarchie === 'WEB-VIP';
      // A WEB-VIP company gets the same five kinds in either domain; there the domain only changes
      // chemin.
      return [...(isBenefits ? benefitsKinds : kinds[domain])].map((topDoc) => ({
        nomDocument: names[topDoc],
        chemin: domain === '11' ? 'Frais de santé 2026' : 'Prévoyance 2026',
        nomRepertoire: company.repertoireHierarchie,
        nomPdf: `${names[topDoc]} ${levelId}`,
        topDoc,
      }));
    },
  );

  app.get<{ Params: { companyId: string; folder: string; domain: Domain; file: string } }>(
    '/backoffice/api/hierarchy/:companyId/documents/:folder/:domain/:file',
    (request) => {
      const { companyId, domain, file } = request.params;
      const { nom } = companyOf(request, companyId);
      // Only a "_fr" at the very end is cut off: "Livret de garanties 412001_fr" becomes "Livret
      // de garanties 412001".
      return pdf(file.replace(/_fr$/, ''), [nom, `Domaine ${domain}`]);
    },
  );
}
