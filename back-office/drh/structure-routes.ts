/*
 * Lets a client walk a company's structure one step at a time: root gives the first levels,
 * children gives those below a chosen level. Each route settles the company from the request
 * before reading its structure.
 */
import type { FastifyInstance } from 'fastify';
import { chosenCompany, companyOf } from './hr-account.ts';
import { type Level, findLevel, firstLevels } from './structure.ts';
import { settingsOf } from './companies.ts';

/**
 * Drops the nested children, so a client must ask for the next step.
 */
const listed = (levels: Level[]) => levels.map(({ children: _, ...level }) => level);

interface Children {
  Params: { companyId: string; levelId: string; domain: string };
}

export function structureRoutes(app: FastifyInstance): void {
  const path = '/backoffice/api/hierarchy';

  app.get(`${path}/prevoyanceOnly`, (request) => {
    const { isFm, isPrev } = settingsOf(chosenCompany(request));
    return isPrev && !isFm;
  });

  app.get<{ Params: { companyId: string } }>(`${path}/root/:companyId`, (request) =>
    listed(firstLevels(companyOf(request, request.params.companyId).id)),
  );

  app.get<Children>(`${path}/children/:companyId/:levelId/:domain`, (request) => {
    const { companyId, levelId, domain } = request.params;
    // An unknown level gives an empty list, not an error.
    const level = findLevel(companyOf(request, companyId).id, levelId, domain);
    return listed(level?.children ?? []);
  });
}
