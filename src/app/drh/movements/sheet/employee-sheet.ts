/*
 * Loads one employee's record and derives the rows, the history and the buttons of the sheet from
 * it. The question for the record is made of the employee's number and the language, and there is
 * none while the company belongs to another space. The country names are a second load, which
 * waits for a record with a country code. An action is run with the person's data, and its outcome
 * decides whether the record is read again or the user goes back to the overview.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AddressService } from '@app/core/address/address-service';
import { screenLoad } from '@app/core/load/screen-load';
import { UserService } from '@app/core/session/user-service';
import { DrhEmployeeService } from '@app/drh/dashboard/export/drh-employee-service';
import { OtherCompany } from '@app/frame/other-company/other-company';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { FoldingBlock } from '@app/ui/folding-block/folding-block';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { MovementActions } from '../actions/movement-actions';
import { type ActionId, type EmployeeFlags, isFinal } from '../actions/row-actions';
import { situationRows } from './situation';

/**
 * A button shows only if its flag in the record is true. Pairs that share a flag, such as modify
 * and terminate on `adh`, therefore come and go together.
 */
const buttons: {
  id: ActionId;
  label: string;
  flag: Exclude<keyof EmployeeFlags, 'askForRadiation'>;
}[] = [
  { id: 'modify', label: 'Modifier', flag: 'adh' },
  { id: 'terminate', label: 'Radier', flag: 'adh' },
  { id: 'validate', label: 'survalidation.bouton.valider', flag: 'askForSurvalidation' },
  { id: 'invalidate', label: 'survalidation.bouton.invalider', flag: 'askForSurvalidation' },
  {
    id: 'remind',
    label: 'remind.membership.request.bouton',
    flag: 'askForMembershipRequestReminder',
  },
  { id: 'cancel', label: 'drh.frais.adhesion.contextMenu.cancelPreAdh', flag: 'onGoingAdh' },
];

/** `/mon-espace-drh/frais/fiche-salarie/…`: one employee, named by the social-security number. */
@Component({
  selector: 'quorvane-employee-sheet',
  imports: [FoldingBlock, ListState, OtherCompany, Page, RouterLink, TranslatePipe],
  templateUrl: './employee-sheet.html',
  styleUrl: './employee-sheet.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EmployeeSheet {
  readonly employeeId = input.required<string>();
  /** Where the employee was found. */
  readonly company = input<string>();

  private readonly employees = inject(DrhEmployeeService);
  private readonly addresses = inject(AddressService);
  private readonly actions = inject(MovementActions);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);
  /**
   * Read once when the component is created, so it stays the same for the life of the sheet.
   */
  private readonly isBenefits = inject(UserService).isBenefitsHierarchy();

  private readonly hierarchies = inject(DrhHierarchyService);
  /**
   * The company's id if it is another one, otherwise an empty string. A filled value also keeps
   * the record from being asked for below.
   */
  protected readonly otherCompany = computed(() => {
    const id = this.company();
    return id && this.hierarchies.isOfOtherCompany(id) ? id : '';
  });
  /** The record comes with labels in the current language. */
  protected readonly load = screenLoad(
    () =>
      this.otherCompany()
        ? undefined
        : { id: this.employeeId(), language: this.translate.currentLang() },
    ({ id }) => this.employees.getEmployeeData(id),
  );
  protected readonly employee = this.load.answer;
  /**
   * Names are needed only for an employee with a `codPays`, so without one there is no question.
   * The load is quiet and has no spinner, as the sheet can be read without the country.
   */
  private readonly countries = screenLoad(
    () => (this.employee()?.codPays ? this.translate.currentLang() : undefined),
    () => this.addresses.getCountries(),
    { spinner: false, quiet: true },
  );

  protected readonly rows = computed(() => {
    const employee = this.employee();
    if (!employee) return [];
    // Undefined while the list is on its way or when the code is not in it; `situationRows` then
    // leaves the line out. The rows are worked out again when the list arrives.
    const country = this.countries.answer()?.find(({ code }) => code === employee.codPays)?.name;
    const translate = (key: string) => this.translate.instant(key);
    return situationRows(employee, { isBenefits: this.isBenefits, country, translate });
  });
  protected readonly history = computed(() => {
    const { timeline = {} } = this.employee() ?? {};
    // A list that is missing loses its heading too. An empty array is truthy and so passes the
    // filter.
    return [
      { heading: '', entries: timeline.globalInfosList },
      { heading: 'Ses mouvements', entries: timeline.mouvementList },
      { heading: 'Sa portabilité', entries: timeline.portabiliteList },
      { heading: "Sa dispense d'adhésion", entries: timeline.dispenseList },
    ].filter(({ entries }) => entries);
  });
  /**
   * The strict comparison means that a missing flag, or a record not yet loaded, gives no button.
   */
  protected readonly buttons = computed(() =>
    buttons.filter(({ flag }) => this.employee()?.[flag] === true),
  );
  /**
   * Templates reach only members of the class, so the imported function is handed on here.
   */
  protected readonly isFinal = isFinal;
  protected readonly openActions = signal(true);

  protected async act(id: ActionId): Promise<void> {
    const employee = this.employee();
    // With `||` an empty number also falls back to the one from the route.
    const numSS = employee?.numSS || this.employeeId();
    // French social-security numbers of men start with 1. Any other first digit gets
    // `civility.ms`.
    const isMan = String(numSS).startsWith('1');
    // Missing names become empty strings, so the action gets text even without a record.
    // Afterwards `notAsked` changes nothing, a finished `cancel` leaves the sheet, and every other
    // outcome reads the record again, as the flags behind the buttons may have changed.
    const outcome = await this.actions.run(id, {
      civility: this.translate.instant(isMan ? 'civility.mr' : 'civility.ms'),
      prenom: employee?.firstName ?? '',
      nomFamille: employee?.lastName ?? '',
      numSS,
      idDemandeWeb: employee?.idDemandeWeb ?? '',
    });
    // Without an enrolment there may be no employee to show.
    if (id === 'cancel' && outcome === 'done')
      void this.router.navigateByUrl('/mon-espace-drh/frais');
    else if (outcome !== 'notAsked') this.load.again();
  }
}
