import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { type ApiOptions, NO_CONTENT_TYPE, apiOptions } from '@app/core/http/api-options';
import { pathSegment } from '@app/core/http/path-segment';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { declarationBody, midnightUtc } from './declaration-body';
import type { CollaborateurValues, DeclarationSinistre } from './declaration-sinistre';

interface DrhContactInfo {
  firstName: string;
  lastName: string;
  email: string;
}

/** An employee as the back office knows them; a field that it lacks is left out. */
export type SituationAssure = Partial<
  Omit<CollaborateurValues, 'scenario' | 'nombreEnfantsEnCharge'> & {
    nombreEnfantsEnCharge: number | string;
  }
>;

const path = '/backoffice/api/declarationSinistre/';
const refused = (reason: string) =>
  Promise.resolve({ success: false as const, data: new Error(reason) });

/** The calls of a claim's declaration. Without a value that it needs, a call is refused unsent. */
@Injectable({ providedIn: 'root' })
export class DeclarationSinistreService {
  private readonly http = inject(HttpClient);

  /** The signed-in HR manager. The page can do without: nothing tells of a failure. */
  getDrhInformations(): Promise<ServiceResult<DrhContactInfo | null>> {
    return this.get('drh', { quiet: true });
  }

  /** Nothing for a number that the back office does not know. */
  getSituationFraisDeSante(number: string): Promise<ServiceResult<SituationAssure | null>> {
    if (!number) return refused('Matricule manquant.');
    return this.get(`assure/${pathSegment(stripSpaces(number).slice(0, 13))}`);
  }

  /** The employee's claim for the day on which the work stopped, or nothing. */
  verifierExistenceSinistre(
    matricule: string,
    day: string,
  ): Promise<ServiceResult<{ numeroSinistre: string } | null>> {
    if (!matricule || !day) {
      return refused(
        "Le numéro de matricule et la date d'arrêt de travail doivent être renseignés.",
      );
    }
    const body = { matricule, dateSinistre: midnightUtc(day) };
    return this.post('sinistreExistant', body, { quiet: true });
  }

  /** Nobody reads the answer, which need not be JSON. */
  declarerSinistre(
    declaration: DeclarationSinistre | null,
    files: readonly RequestAttachment[],
  ): Promise<ServiceResult> {
    if (!declaration) return refused('La déclaration sinistre est vide.');
    const form = new FormData();
    const json = JSON.stringify(declarationBody(declaration));
    form.append('declarationSinistre', new Blob([json], { type: 'application/json' }));
    files.forEach((file) => form.append('files', file, file.name));
    const options = apiOptions({ contentType: NO_CONTENT_TYPE });
    return toServiceResult(
      firstValueFrom(
        this.http.post(`${path}declarerSinistre`, form, { ...options, responseType: 'text' }),
      ),
    );
  }

  preEnregistrerDossierSinistre(
    idNiveauSweb: string,
    matricule: string,
    dateSinistre: string,
    dateDeclarationSinistre: string,
  ): Promise<ServiceResult> {
    const body = { idNiveauSweb, matricule, dateSinistre, dateDeclarationSinistre };
    return this.post('ouverture-dossier-sinistre', body);
  }

  getRegimesPrevoyanceAdherent(
    ani: string,
    dateArretTravail: string,
    idFirme: string,
    matricule: string,
  ): Promise<ServiceResult> {
    return this.post('regimes-prevoyance', { ani, dateArretTravail, idFirme, matricule });
  }

  getRegimesPrevoyance(companyId: string, firmId: string): Promise<ServiceResult> {
    if (!companyId) return refused("L'identifiant de la hiérarchie est manquant.");
    if (!firmId) return refused("L'identifiant de la firme est manquant.");
    return this.get(`regimes-prevoyance/${pathSegment(companyId)}/${pathSegment(firmId)}`);
  }

  private get<Answer>(address: string, options?: ApiOptions) {
    return toServiceResult(
      firstValueFrom(this.http.get<Answer>(path + address, apiOptions(options))),
    );
  }

  private post<Answer>(address: string, body: object, options?: ApiOptions) {
    return toServiceResult(
      firstValueFrom(this.http.post<Answer>(path + address, body, apiOptions(options))),
    );
  }
}
