/*
 * Wraps the requests for declaring a claim, which all go through BackOffice under one base path
 * and resolve to a result with a success flag. Sending the declaration is the special case: it is
 * multipart, and a failure that leaves its arrival open gets a message of its own. The page relies
 * on verifierExistenceSinistre afterwards to learn whether such a declaration has arrived.
 */
import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { BackOffice, NO_CONTENT_TYPE } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import { type FailedCall, mayHaveArrived } from '@app/core/http/may-have-arrived';
import type { ServiceResult } from '@app/core/http/service-result';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { declarationBody, midnightUtc } from './declaration-body';
import type { CollaborateurValues, DeclarationSinistre } from './declaration-sinistre';

interface DrhContactInfo {
  firstName: string | null;
  lastName: string | null;
  email: string | null;
}

/** An employee as the back office knows them; a field that it lacks is left out. */
export type SituationAssure = Partial<
  Omit<CollaborateurValues, 'scenario' | 'nombreEnfantsEnCharge'> & {
    /**
     * Taken out of CollaborateurValues and declared anew, since intersecting with the original
     * number type would rule out text. Convert it before using it as a CollaborateurValues field.
     */
    nombreEnfantsEnCharge: number | string;
  }
>;

const path = '/backoffice/api/declarationSinistre/';
/**
 * Resolves instead of rejecting, so callers test success just as they do for a real reply.
 */
const refused = (reason: string) =>
  Promise.resolve({ success: false as const, data: new Error(reason) });

/** The calls of a claim's declaration. Without a value that it needs, a call is refused unsent. */
@Injectable({ providedIn: 'root' })
export class DeclarationSinistreService {
  private readonly backOffice = inject(BackOffice);
  private readonly translate = inject(TranslateService);

  /** The signed-in HR manager. */
  getDrhInformations(): Promise<ServiceResult<DrhContactInfo | null>> {
    return this.backOffice.get<DrhContactInfo | null>(`${path}drh`);
  }

  /** Nothing for a number that the back office does not know. */
  getSituationFraisDeSante(number: string): Promise<ServiceResult<SituationAssure | null>> {
    if (!number) return refused('Matricule manquant.');
    // The cut comes after stripSpaces, so blanks it removes do not count towards the 13, and
    // before pathSegment, so no escape sequence is cut in half. Of 15 remaining characters the
    // last two are dropped.
    const matricule = pathSegment(stripSpaces(number).slice(0, 13));
    return this.backOffice.get<SituationAssure | null>(`${path}assure/${matricule}`);
  }

  /** The employee's claim for the day on which the work stopped, or nothing. */
  verifierExistenceSinistre(
    matricule: string,
    day: string,
  ): Promise<ServiceResult<{ numeroSinistre: string } | null>> {
    // ExistingClaim.lookUp passes an empty number while no employee is known, and simply ignores
    // the failed result from here.
    if (!matricule || !day) {
      return refused(
        "Le numéro de matricule et la date d'arrêt de travail doivent être renseignés.",
      );
    }
    // The day gets the same midnight form as dateArretTravail in the declaration's body.
    return this.backOffice.post<{ numeroSinistre: string } | null>(`${path}sinistreExistant`, {
      matricule,
      dateSinistre: midnightUtc(day),
    });
  }

  /**
   * Resolves to a failed result for a null declaration, before anything is built.
   */
  async declarerSinistre(
    declaration: DeclarationSinistre | null,
    files: readonly RequestAttachment[],
  ): Promise<ServiceResult & FailedCall> {
    if (!declaration) return refused('La déclaration sinistre est vide.');
    const form = new FormData();
    const json = JSON.stringify(declarationBody(declaration));
    // A Blob gives this part its own JSON content type; a plain string would carry none.
    form.append('declarationSinistre', new Blob([json], { type: 'application/json' }));
    // Appending under one repeated key makes a separate part of each file.
    files.forEach((file) => form.append('files', file, file.name));
    // A multipart Content-Type must name the boundary, which the browser adds by itself only when
    // no header is set.
    const reply = await this.backOffice.post(`${path}declarerSinistre`, form, {
      contentType: NO_CONTENT_TYPE,
      as: 'anything',
    });
    // A success, or a failure that mayHaveArrived rules out as an arrival, goes back unchanged.
    if (reply.success || !mayHaveArrived(reply)) return reply;
    // Only the management team can tell whether there is a claim for somebody who was typed in.
    const words =
      declaration.scenario === 'FOUND'
        ? 'drh.sinisterDeclaration.mayHaveArrived.FOUND'
        : 'drh.sinisterDeclaration.mayHaveArrived.NOTFOUND';
    // The other fields must survive, because the page runs mayHaveArrived on this result again to
    // remember what was sent.
    return { ...reply, message: this.translate.instant(words) as string };
  }

  /**
   * Both dates go out exactly as given, without midnightUtc.
   */
  preEnregistrerDossierSinistre(
    idNiveauSweb: string,
    matricule: string,
    dateSinistre: string,
    dateDeclarationSinistre: string,
  ): Promise<ServiceResult> {
    const body = { idNiveauSweb, matricule, dateSinistre, dateDeclarationSinistre };
    return this.backOffice.post(`${path}ouverture-dossier-sinistre`, body);
  }

  getRegimesPrevoyanceAdherent(
    ani: string,
    dateArretTravail: string,
    idFirme: string,
    matricule: string,
  ): Promise<ServiceResult> {
    const body = { ani, dateArretTravail, idFirme, matricule };
    return this.backOffice.post(`${path}regimes-prevoyance`, body);
  }

  getRegimesPrevoyance(companyId: string, firmId: string): Promise<ServiceResult> {
    if (!companyId) return refused("L'identifiant de la hiérarchie est manquant.");
    if (!firmId) return refused("L'identifiant de la firme est manquant.");
    // Each identifier is escaped on its own, so a slash inside one cannot be mistaken for the
    // separator.
    const firm = `${pathSegment(companyId)}/${pathSegment(firmId)}`;
    return this.backOffice.get(`${path}regimes-prevoyance/${firm}`);
  }
}
