/*
 * Answers an HR account's request for the full record of one employee. The route settles the
 * company first and searches that company's employees alone, then detailsOf builds the answer and
 * nests the result of historyOf inside it. Both builders take cover flags, display names, status
 * and the end of portability from movement-lists.ts, so this view follows the same rules as the
 * lists.
 */
import type { FastifyInstance } from 'fastify';
import { inseeKey } from '../../tools/identifiers.ts';
import { Refusal } from '../../tools/refusal.ts';
import { type Employee, employeesOf } from '../employees.ts';
import { companyOf } from '../hr-account.ts';
import { findLevel } from '../structure.ts';
import { currentStatus, flagsOf, namesOf, portabilityEnd } from './movement-lists.ts';

interface OfEmployee {
  Params: { numSS: string };
  Querystring: { idHwe: string };
}

/**
 * Spreading false or undefined adds nothing, so each optional block appears just when its
 * condition holds. The keys of mouvements are the days themselves: of two entries on one day, the
 * later spread replaces the earlier.
 */
function historyOf(employee: Employee) {
  const { situation, since, invitedOn, coverStart, coverEnd, remindedOn, change } = employee;
  // The exemption's end is since with its year raised by one: "2024-03-01" gives "2025-03-01".
  return {
    date: invitedOn,
    preAdhType: 'En ligne',
    dateLastRelance: remindedOn,
    nbRelances: remindedOn ? 1 : 0,
    mouvements: {
      ...(flagsOf(employee).adh && { [coverStart]: ['Adhésion du salarié'] }),
      ...(change && { [change.day]: [change.text] }),
      ...(coverEnd && { [coverEnd]: ['Radiation du salarié'] }),
    },
    ...(situation === 'portability' && {
      portDateDeb: coverEnd,
      portDateFin: portabilityEnd(employee),
      portEffectiveTime: '12 mois',
      portTheoricTime: '12 mois',
    }),
    ...(situation === 'exempted' && {
      dispenseAdhCouvPeriod: '12 mois',
      dispenseAdhDateDeb: since,
      dispenseAdhMotif: 'Couvert par son conjoint',
      dispAdhModif: 'Couvert par son conjoint',
      dispAdhCouvPeriod: `${Number(since.slice(0, 4)) + 1}${since.slice(4)}`,
    }),
  };
}

function detailsOf(employee: Employee) {
  const { person, companyId, firmId, address, addressAbroad } = employee;
  // True for notStarted and underWay. It replaces the finer status label by one text, and sets
  // teletransmission to 1 before the cover is there.
  const isUnderWay = flagsOf(employee).onGoingAdh;
  return {
    numSS: person.inseeNumber + inseeKey(person.inseeNumber),
    firstName: namesOf(employee).prenom,
    lastName: namesOf(employee).nomFamille,
    numMatricule: employee.internalNumber,
    birthDate: person.birthdate,
    societyEntryDate: employee.joinedOn,
    endingWarrantyDate: employee.coverEnd ?? null,
    dateEffetContrat: employee.coverStart,
    actualStatus: isUnderWay ? 'Adhésion en cours.' : currentStatus(employee),
    localAddress: address,
    ...(addressAbroad && { remoteAddress: addressAbroad, codPays: 'E' }),
    societyName: findLevel(companyId, firmId)?.libelleStructure,
    warranty: flagsOf(employee).adh ? 'Formule Confort' : '',
    teletransmission: flagsOf(employee).adh ? 1 : isUnderWay ? 1 : null,
    beneficiaries: flagsOf(employee).adh ? 'Assuré seul' : '',
    partSample: '',
    idDemandeWeb: employee.requestId,
    historic: historyOf(employee),
    ...flagsOf(employee),
  };
}

export function employeeRoutes(app: FastifyInstance): void {
  app.get<OfEmployee>('/backoffice/api/dashboard-rh/employee/details/:numSS', (request) => {
    // detailsOf sends numSS as the 13-character number followed by its key. Cutting to 13 lets
    // that long form and the bare number find the same employee.
    const number = request.params.numSS.slice(0, 13);
    const { id } = companyOf(request, request.query.idHwe);
    const employee = employeesOf(id).find(({ person }) => person.inseeNumber === number);
    // An employee of another company ends here too, because the search covers one company.
    if (!employee) throw new Refusal(404, { message: 'Unknown employee' });
    return detailsOf(employee);
  });
}
