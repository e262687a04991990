import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { Router, RouterLink } from '@angular/router';
import { NgbCalendar } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { getZephDate } from '@app/core/reference/dates';
import { UserService } from '@app/core/session/user-service';
import type { HierarchyNode } from '@app/records/company/drh-hierarchy';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhUserService } from '@app/records/company/drh-user-service';
import { Address } from '@app/ui/address/address';
import { DateField } from '@app/ui/date-field/date-field';
import { Field } from '@app/ui/field/field';
import { FormSent } from '@app/ui/form-sent/form-sent';
import { SendForm } from '@app/ui/forms/send-form';
import { SocialSecurityNumberField } from '@app/ui/forms/social-security-number-field';
import { Page } from '@app/ui/page/page';
import { HierarchySelect } from '../hierarchy/hierarchy-select';
import { DrhPreAdhesionService } from './drh-pre-adhesion-service';
import { preAdhesionFields, preAdhesionPeriods } from './pre-adhesion-fields';
import { preAdhesionRequest } from './pre-adhesion-request';

/** A new employee's enrolment begins: HR goes on with it, or the employee does. */
@Component({
  selector: 'quorvane-preadhesion',
  imports: [
    Address,
    DateField,
    Field,
    FormSent,
    HierarchySelect,
    Page,
    ReactiveFormsModule,
    RouterLink,
    SendForm,
    SocialSecurityNumberField,
    TranslatePipe,
  ],
  templateUrl: './preadhesion.html',
  styleUrl: './preadhesion.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Preadhesion {
  private readonly service = inject(DrhPreAdhesionService);
  private readonly users = inject(DrhUserService);
  private readonly userService = inject(UserService);
  private readonly errors = inject(ErrorService);
  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);
  private readonly page = inject(DestroyRef);
  private readonly company = inject(DrhHierarchyService).getCurrentHierarchy();

  protected readonly isBenefits = !!this.company?.isBenefits;
  protected readonly periods = preAdhesionPeriods(inject(NgbCalendar));
  protected readonly form = signal(preAdhesionFields(this.isBenefits));
  /** The way down to the employee's level; nothing before one was low enough. */
  protected readonly path = signal<HierarchyNode[] | undefined>(undefined);
  /** The employee was told by e-mail to go on. */
  protected readonly isHandedOver = signal(false);
  private hrContinues = false;
  /** Logins of those whom HR has registered, by person: an enrolment may fail to open. */
  private readonly registered = new Map<string, string>();
  private readonly level = viewChild.required(HierarchySelect);
  private readonly levels = viewChild.required<unknown, ElementRef<HTMLElement>>(HierarchySelect, {
    read: ElementRef,
  });

  protected initRegistrationForm(): void {
    this.form.set(preAdhesionFields(this.isBenefits));
    this.path.set(undefined);
    this.isHandedOver.set(false);
  }

  /** A method, as a listener that answers `false` would keep the button from sending. */
  protected goOnAs(who: 'hr' | 'employee'): void {
    this.hrContinues = who === 'hr';
  }

  /** Leads to the list in which the way down to the level goes on. */
  protected readonly hasLevel = (): boolean => {
    if (this.level().isMinimumReached()) return true;
    [...this.levels().nativeElement.querySelectorAll('select')].at(-1)?.focus();
    return false;
  };

  protected readonly savePreAdhesion = async (): Promise<boolean> => {
    const { hrContinues } = this;
    const { socialsecurityNumber, lastname, firstname, birthdate } = this.form().getRawValue();
    const person = socialsecurityNumber || [lastname, firstname, getZephDate(birthdate)].join(' ');
    const known = hrContinues && this.registered.get(person);
    if (known) return this.openEnrolment(known);
    // Whoever may no longer read the profile opens no enrolment either.
    const profile = await this.users.getProfil();
    if (!this.errors.isDone(profile)) return false;
    const request = preAdhesionRequest(this.form().getRawValue(), {
      company: this.company!,
      idDRH: this.userService.getIdUweb(),
      niveau: this.path()?.at(-1)?.idStructure,
      isSalarieContinue: !hrContinues,
    });
    const result = await this.service.save(request);
    if (!result.success) {
      if (result.status === 409) this.tellDuplicate(request.beneficiaires[0].idSS);
      else this.errors.httpError(result.data);
      return false;
    }
    // Whoever has left meanwhile stays where they went.
    if (this.page.destroyed) return true;
    if (hrContinues) {
      this.registered.set(person, result.data.adherentLogin);
      return this.openEnrolment(result.data.adherentLogin);
    }
    this.infoSendEmail();
    return true;
  };

  private openEnrolment(login: string): Promise<boolean> {
    return this.router.navigate(['/mon-espace-drh/adhesion', login, 'contract']);
  }

  private infoSendEmail(): void {
    this.ui.showAlert(
      'Information',
      this.text("Un e-mail a été envoyé au salarié pour qu'il puisse continuer son adhésion"),
    );
    this.isHandedOver.set(true);
  }

  private tellDuplicate(number: string): void {
    const [start, end] = ['Le numéro de Sécurité sociale', 'est déjà enregistré !'];
    this.errors.showError('', `${this.text(start)} <b>${number}</b> ${this.text(end)}`);
  }

  private text(key: string): string {
    return this.translate.instant(key) as string;
  }
}
