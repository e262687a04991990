/*
 * Runs the form by which an HR manager asks to end contracts, in folding blocks that lead from the
 * conditions to a summary. The chosen motif drives much of it: it sets the dates, the preset day,
 * the need for a comment and the contract types on offer. Contract type and motif limit each other
 * through computed lists. Before sending, an incomplete form leads back to the request block; a
 * complete one becomes a request, sent together with its files.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { formatDate, getZephDate, pickedDay } from '@app/core/reference/dates';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { ManagerNameField } from '@app/records/company/manager-name-field';
import { PrevoyanceService } from '@app/records/company/prevoyance-service';
import { DateField } from '@app/ui/date-field/date-field';
import { Field } from '@app/ui/field/field';
import { FileInput } from '@app/ui/file-input/file-input';
import { FoldingBlock } from '@app/ui/folding-block/folding-block';
import { FormSent } from '@app/ui/form-sent/form-sent';
import { ask, shownAnswers } from '@app/ui/forms/ask';
import { SendForm, focusFirstRefusal } from '@app/ui/forms/send-form';
import { InfoBulle } from '@app/ui/info-bulle/info-bulle';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { Page } from '@app/ui/page/page';
import { DrhContractService } from '../contract/drh-contract-service';
import { TerminationConditions } from './termination-conditions';
import { type TerminationDates, terminationDates } from './termination-dates';
import {
  type TerminationFields,
  contractNumber,
  terminationFields,
  terminationRequest,
} from './termination-fields';

const mostContracts = 10;
/**
 * Turns a missing day into null, which empties the date field.
 */
const picked = (date: Date | undefined) => (date ? pickedDay(date) : null);
/**
 * The order matters: contractTypesAvailable picks from this list by position.
 */
const contractTypes = [
  { value: 'HEALTHCARE_CONTRACT', label: 'rh.termination.contractType.healthcare' },
  { value: 'PENSION_CONTRACT', label: 'rh.termination.contractType.pension' },
];
const terminationMotifs = [
  { value: 'ANNUAL', label: 'rh.termination.terminationMotif.label.annual' },
  { value: 'INFRA_ANNUAL', label: 'rh.termination.terminationMotif.label.infraannual' },
  { value: 'OTHER', label: 'rh.termination.terminationMotif.label.other' },
];

/** An HR manager asks for the end of a contract: the conditions, the request, and a last look at it. */
@Component({
  selector: 'quorvane-rh-resiliation',
  imports: [
    DateField,
    Field,
    FileInput,
    FoldingBlock,
    FormSent,
    InfoBulle,
    ManagerNameField,
    Page,
    ReactiveFormsModule,
    SendForm,
    TerminationConditions,
    TranslatePipe,
  ],
  templateUrl: './rh-resiliation.html',
  styleUrl: './rh-resiliation.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhResiliation {
  private readonly contracts = inject(DrhContractService);
  private readonly prevoyance = inject(PrevoyanceService);
  private readonly errors = inject(ErrorService);
  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);
  private readonly injector = inject(Injector);
  /**
   * Read as an element, since isComplete looks for the first refused field inside it.
   */
  private readonly fields = viewChild.required<string, ElementRef<HTMLElement>>('fields', {
    read: ElementRef,
  });

  private readonly request = viewChild.required<FoldingBlock>('request');
  private readonly recap = viewChild.required<FoldingBlock>('recap');

  /**
   * DrhUserService.getProfil stores its record under this key; without one the fields start from
   * an empty object.
   */
  protected readonly form = terminationFields(
    JSON.parse(inject(LocalStorageService).getData('DrhUser') || '{}') as object,
    inject(DrhHierarchyService).getCurrentHierarchy()?.nomSweb ?? '',
  );
  /**
   * Undefined until the control first changes, so at the start neither choice narrows the other.
   */
  private readonly contractType = toSignal(this.form.controls.contractType.valueChanges);
  private readonly motif = toSignal(this.form.controls.terminationMotif.valueChanges);

  private readonly pensionOnly = screenLoad(
    () => true,
    async () => {
      const result = await this.prevoyance.isPrevoyanceOnly();
      if (result.success && result.data) {
        // This goes through valueChanges too, so the motif INFRA_ANNUAL disappears from its list
        // as well.
        this.form.controls.contractType.setValue('PENSION_CONTRACT');
      }
      return result;
    },
    { quiet: true },
  );
  protected readonly contractTypesAvailable = computed(() => {
    // Nothing is offered until it is known whether pension is the only choice.
    if (this.pensionOnly.state() === 'loading') return [];
    if (this.pensionOnly.answer()) return contractTypes.slice(1);
    // Together with the filter on motifs this keeps INFRA_ANNUAL and a pension contract from being
    // offered side by side: this motif leaves healthcare alone.
    return this.motif() === 'INFRA_ANNUAL' ? contractTypes.slice(0, 1) : contractTypes;
  });
  protected readonly terminationMotifsAvailable = computed(() =>
    terminationMotifs.filter(
      ({ value }) => value !== 'INFRA_ANNUAL' || this.contractType() !== 'PENSION_CONTRACT',
    ),
  );
  protected readonly motifLabel = computed(
    () => terminationMotifs.find(({ value }) => value === this.motif())?.label ?? '',
  );

  protected readonly mostContracts = mostContracts;
  protected readonly dates = signal<TerminationDates>({});
  protected readonly hasReadConditions = signal(false);
  protected readonly isFormSent = signal(false);

  constructor() {
    askBeforeUnload(() => !this.canDeactivate());
  }

  /** Whether nothing would be lost. */
  canDeactivate(): boolean {
    // Values set by code do not make a form dirty, so the preselected contract type alone raises
    // no question.
    return this.isFormSent() || !this.form.dirty;
  }

  /** Other steps stay as they are: people compare the request with its summary. */
  protected goOn(from: FoldingBlock, to: FoldingBlock): void {
    from.open.set(false);
    to.lead();
  }

  /** Other failures are told in the field's own words. */
  protected ifEmpty(field: keyof TerminationFields['controls'], text: string): string {
    return this.form.controls[field].hasError('required') ? text : '';
  }

  protected addContract(): void {
    const { contracts } = this.form.controls;
    // With nine numbers a tenth is added; with ten the call does nothing.
    if (contracts.length < mostContracts) contracts.push(contractNumber());
  }

  /**
   * Brings all that depends on the motif in line with it, and has to run again after each change
   * of motif.
   */
  protected onSelectionTerminationMotif(): void {
    const { terminationMotif, terminationWishedDate, comment, files } = this.form.controls;
    const dates = terminationDates(terminationMotif.value, new Date());
    this.dates.set(dates);
    ask(files, terminationMotif.value === 'OTHER');
    // Replaces a day picked earlier, and empties the field when the motif has no preset.
    terminationWishedDate.setValue(picked(dates.preset));
    // These replace the former validators, so the limit of 200 is given each time and the duty to
    // comment goes once the motif is no longer OTHER.
    comment.setValidators([
      Validators.maxLength(200),
      ...(terminationMotif.value === 'OTHER' ? [Validators.required] : []),
    ]);
    // New validators do not run by themselves; without this the control would keep its former
    // validity.
    comment.updateValueAndValidity();
    if (dates.isTooLate) {
      this.ui.showAlert(
        this.translate.instant('rh.termination.priorNotice.title') as string,
        this.priorNotice(),
      );
    }
  }

  protected priorNotice(): string {
    const year = new Date().getFullYear();
    return this.translate.instant('rh.termination.priorNotice.message', { year }) as string;
  }

  protected wishedDate(): string {
    const day = getZephDate(this.form.controls.terminationWishedDate.value);
    // An empty day is returned as it is, so formatDate is only called with a day.
    return day && formatDate(day);
  }

  /**
   * Makes the helper above the class available to the template.
   */
  protected readonly picked = picked;

  /** The request can be looked at before it is complete, but not sent. */
  protected readonly isComplete = (): boolean => {
    if (this.form.valid) return true;
    // Refused fields that nobody has visited count as touched from here on.
    this.form.markAllAsTouched();
    this.recap().open.set(false);
    this.request().open.set(true);
    const goOn = () => focusFirstRefusal(this.fields().nativeElement);
    // The request block has only just been told to open, so the focus waits for the next render.
    // The injector is passed because this runs outside an injection context.
    afterNextRender({ read: goOn }, { injector: this.injector });
    return false;
  };

  /** Nothing is sent before the last step. */
  protected readonly check = () => Promise.resolve(true);

  /**
   * The files go beside the request as an argument of their own, and isDone turns the service's
   * result into the boolean returned here.
   */
  protected readonly sendTerminationForm = async (): Promise<boolean> => {
    const request = terminationRequest(this.form);
    return this.errors.isDone(
      await this.contracts.terminateContract(request, shownAnswers(this.form).files),
    );
  };
}
