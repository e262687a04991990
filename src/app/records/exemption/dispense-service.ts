import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { BackOffice, JSON_UTF8 } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import type { ServiceResult } from '@app/core/http/service-result';
import { SessionRecord } from '@app/core/session/session-record';
import { UserService } from '@app/core/session/user-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { TabStorage, typedAnswers } from '@app/core/storage/tab-storage';
import { DrhHierarchyService } from '../company/drh-hierarchy-service';
import { EnrolmentCalls, declaredMotive } from '../enrolment/enrolment-calls';
import type { MembershipUser } from '../enrolment/membership-user';
import { libellesDispense } from '../store/slices';
import { type DispenseForm, writeDeclaration } from './dispense-declaration';
import { type DispenseMotif, type MotifAnswer, readMotives } from './dispense-motif';

/** Whether employees of a company's level may ask for an exemption, and why. */
export interface DispenseAvailability {
  hasDispense: boolean;
  motifList: DispenseMotif[];
}

/** What a motive means, in a sentence. */
export interface DispenseMotifDefinition {
  code: string;
  type: string;
  definition: string;
}

/** A row of `assets/api_json/dispenseCompany.json`. */
export interface InsuranceCompany {
  name: string;
  /** A broker or an administrator of plans. */
  isCourtier: boolean;
}

interface LibellesAnswer {
  dispense?: { active?: string };
  libelles?: MotifAnswer[];
}

/** By the code of their motive. */
type KeptAnswers = Partial<Record<string, DispenseForm>>;

interface WaitingAnswers {
  person?: string;
  answers: KeptAnswers;
}

/** Company and level as the gateway writes them. */
const padded = (id: string | number) => String(id).padStart(10, '0');

/** Storage key. */
const declaredType = 'dispenseType';

/** The exemption from a company's plan. */
@Injectable({ providedIn: 'root' })
export class DispenseService {
  private readonly backOffice = inject(BackOffice);
  private readonly userService = inject(UserService);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly calls = inject(EnrolmentCalls);
  private readonly translate = inject(TranslateService);
  private readonly store = inject(Store);
  private readonly storage = inject(LocalStorageService);
  private readonly tab = inject(TabStorage);
  private readonly session = inject(SessionRecord);

  /** For HR managers the company's settings decide, and the store keeps the answer. */
  async getDispense(
    hierarchie: string | number,
    niveau: string | number,
  ): Promise<ServiceResult<DispenseAvailability>> {
    const reply = await this.backOffice.post<LibellesAnswer | null>('/zeph/libelles-dispense', {
      hierarchie: padded(hierarchie),
      niveau: padded(niveau),
    });
    if (!reply.success) {
      const isForbidden = reply.status === 403;
      const message: string = isForbidden ? this.translate.instant('error.message.forbidden') : '';
      return { ...reply, message };
    }
    const isActive = reply.data?.dispense?.active === 'O';
    const motifList = isActive ? readMotives(reply.data?.libelles) : [];
    if (!this.userService.isDrhUser()) {
      return { success: true, data: { hasDispense: isActive, motifList } };
    }
    const settings = await this.hierarchies.getSettings(String(hierarchie));
    if (!settings.success) return settings;
    const data = { hasDispense: settings.isDispense, motifList };
    this.store.dispatch(libellesDispense.set(data));
    return { success: true, data };
  }

  /** Turns the enrolment into a request for an exemption. */
  saveStepMutuelle(login: string): Promise<ServiceResult> {
    return this.calls.change(login, 'setDispense', (record) => ({
      ...record,
      misc: { ...record.misc, isDispense: true, state: 1 },
      demande: { ...record.demande, etat: 'A00' },
    }));
  }

  /** An answer without a body is a failure: no motive could be explained. */
  async getMotifDescriptionList(): Promise<ServiceResult<DispenseMotifDefinition[]>> {
    const reply = await this.backOffice.get<DispenseMotifDefinition[] | null>(
      '/backoffice/api/dispenseMotifDescription',
    );
    if (!reply.success) return reply;
    return reply.data ? { success: true, data: reply.data } : { success: false };
  }

  /**
   * The page after the signature goes by the type that was declared last. The signature is open for this motive
   * alone, and until the next change.
   */
  async saveDispenseInfos(
    login: string,
    form: DispenseForm,
    motif: DispenseMotif,
    { socialSecurity }: Pick<MembershipUser, 'socialSecurity'>,
  ): Promise<ServiceResult> {
    this.storage.saveData(declaredType, motif.type);
    const declaration = writeDeclaration(form, motif, socialSecurity.number);
    const reply = await this.calls.post(login, 'dispense', declaration, JSON_UTF8);
    if (reply.success) this.storage.saveData(declaredMotive, motif.codeMotif);
    return reply;
  }

  getDeclaredType(): string {
    return this.storage.getData(declaredType);
  }

  /**
   * Keeps what is being typed: people go back to correct their phone number. The storage ends with the session; the
   * tab waits for its person.
   */
  keepAnswers({ codeMotif }: DispenseMotif, form: DispenseForm): void {
    // What is typed after the session has ended may meet somebody else's.
    if (!this.session.isOwn()) return;
    const answers = { ...this.keptAnswers(), [codeMotif]: form };
    this.storage.saveData(typedAnswers, answers);
    this.tab.write(typedAnswers, { person: this.session.id(), answers } satisfies WaitingAnswers);
  }

  /** What was typed for this motive, if anything; another one asks for other things. */
  getAnswers({ codeMotif }: DispenseMotif): DispenseForm | undefined {
    return this.keptAnswers()[codeMotif];
  }

  /** What is signed needs no typing any more. */
  dropAnswers(): void {
    this.storage.removeData(typedAnswers);
    this.tab.remove(typedAnswers);
  }

  private keptAnswers(): KeptAnswers {
    const stored = this.storage.getData(typedAnswers);
    if (stored) return JSON.parse(stored) as KeptAnswers;
    const waiting = this.tab.read<WaitingAnswers>(typedAnswers);
    return waiting && waiting.person === this.session.id() ? waiting.answers : {};
  }

  /** The certificate that the employer has to fill in, a PDF as Base64 text. */
  getAttestationPdf(): Promise<ServiceResult<string>> {
    const login = pathSegment(this.userService.documentLogin());
    return this.backOffice.get<string>(`/backoffice/api/documents/userId/${login}/attestation`, {
      as: 'text',
    });
  }

  getCompanyInsuranceList(): Promise<ServiceResult<InsuranceCompany[]>> {
    return this.backOffice.get<InsuranceCompany[]>('/assets/api_json/dispenseCompany.json');
  }
}
