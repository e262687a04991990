/*
 * Runs the form with which a member sends in a proof. The address may preset the type; from then
 * on, each change of the form works out again which further levels of choice apply and tells the
 * controls so. Saving turns the shown answers into form data, posts it and reports whether that
 * succeeded. The member and the portability flag are read from the store once, at creation, so the
 * member must be loaded by then.
 */
import {
  ChangeDetectionStrategy,
  Component,
  type OnChanges,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { selectIsPortability } from '@app/records/store/slices';
import { selectMember } from '@app/records/store/user-slice';
import { Field } from '@app/ui/field/field';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { ask, shownAnswers } from '@app/ui/forms/ask';
import { SendForm } from '@app/ui/forms/send-form';
import { RequestFiles } from '../request-files';
import { getProofTypeList, getProofTypeListN2, getProofTypeListN3, nameOf } from '../request-lists';
import type { RequestPerson } from '../request-parts';
import { proofRequest } from '../request-payloads';
import { RequestPersonSelect } from '../request-person-select';
import { RequestService } from '../request-service';
import { RequestSubmit } from '../request-submit';
import { RequestTypeSelect, typeNamed } from '../request-type-select';
import { proofLevels } from './proof-levels';

@Component({
  selector: 'quorvane-send-proof',
  imports: [
    Field,
    ReactiveFormsModule,
    RequestFiles,
    RequestPersonSelect,
    RequestSubmit,
    RequestTypeSelect,
    SendForm,
    TranslatePipe,
  ],
  templateUrl: './send-proof.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SendProof implements OnChanges {
  /** The type that the address names. */
  readonly secondSlug = input<string>();
  readonly sent = output();

  private readonly requests = inject(RequestService);
  private readonly errors = inject(ErrorService);
  private readonly store = inject(Store);
  private readonly member = this.store.selectSignal(selectMember)()!.user;
  private readonly isPortability = this.store.selectSignal(selectIsPortability)();

  protected readonly types = getProofTypeList(this.isPortability);
  protected readonly typesN2 = getProofTypeListN2();
  protected readonly typesN3 = getProofTypeListN3();
  protected readonly nameOf = nameOf;
  protected readonly form = inject(NonNullableFormBuilder).group({
    proofType: '',
    proofTypeN2: '',
    proofTypeN3: '',
    beneficiary: null as RequestPerson | null,
    description: '',
    files: [[] as RequestAttachment[]],
  });

  /**
   * Has to stand below `form`, because `askLevels` reads its controls as soon as this field is set
   * up. That first call also prepares the second and third levels before anything is chosen.
   */
  protected readonly levels = signal(this.askLevels());

  /**
   * `takeUntilDestroyed` without an argument needs the injection context, which is why both
   * subscriptions are made here. A control reports its change before its group does, so the form
   * is marked untouched first and the levels follow.
   */
  constructor() {
    // What another kind of document asks for has not been passed over yet.
    this.form.controls.proofType.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.form.markAsUntouched());
    this.form.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.levels.set(this.askLevels()));
  }

  /**
   * Runs before the first rendering and again when the address names another type. `facture`
   * selects `FACTURE` if the list has it; without a type in the address the form is left alone.
   */
  ngOnChanges(): void {
    const type = this.secondSlug();
    if (type) this.form.controls.proofType.setValue(typeNamed(type, this.types));
  }

  private askLevels() {
    // Reads the controls one by one, as the value of a group leaves out those that are disabled.
    const { proofType, proofTypeN2, proofTypeN3 } = this.form.controls;
    const levels = proofLevels(proofType.value, proofTypeN2.value, proofTypeN3.value);
    ask(proofTypeN2, levels.hasN2);
    ask(proofTypeN3, levels.hasN3, '');
    return levels;
  }

  /**
   * An arrow function in a field, so it keeps `this` when it is handed over as a value. The result
   * tells the caller whether the request went through.
   */
  protected readonly save = async (): Promise<boolean> => {
    const body = proofRequest(shownAnswers(this.form), this.member);
    return this.errors.isDone(await this.requests.saveRequest('sendproof', body));
  };
}
