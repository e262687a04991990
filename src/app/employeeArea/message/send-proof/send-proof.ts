import { ChangeDetectionStrategy, Component, type OnChanges, inject, input } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { selectIsPortability } from '@app/records/store/slices';
import { selectMember } from '@app/records/store/user-slice';
import { Field } from '@app/ui/field/field';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { SendForm } from '@app/ui/forms/send-form';
import { RequestFiles } from '../request-files';
import { RequestFrame } from '../request-frame';
import { getProofTypeList, getProofTypeListN2, getProofTypeListN3 } from '../request-lists';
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
    RequestFrame,
    RequestPersonSelect,
    RequestSubmit,
    RequestTypeSelect,
    SendForm,
    TranslatePipe,
  ],
  templateUrl: './send-proof.html',
  styles: `
    .gone {
      text-align: center;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SendProof implements OnChanges {
  /** The type that the address names. */
  readonly secondSlug = input<string>();

  private readonly requests = inject(RequestService);
  private readonly errors = inject(ErrorService);
  private readonly store = inject(Store);
  private readonly member = this.store.selectSignal(selectMember)()!.user;
  private readonly isPortability = this.store.selectSignal(selectIsPortability)();

  protected readonly heading = this.isPortability
    ? 'employeeArea.portability.notification.portability.reviewBlock'
    : 'employeeArea.message.sendproof.title';
  protected readonly types = getProofTypeList(this.isPortability);
  protected readonly typesN2 = getProofTypeListN2();
  protected readonly typesN3 = getProofTypeListN3();
  protected readonly form = inject(NonNullableFormBuilder).group({
    proofType: '',
    proofTypeN2: '',
    proofTypeN3: '',
    beneficiary: null as RequestPerson | null,
    description: '',
    files: [[] as RequestAttachment[]],
  });

  ngOnChanges(): void {
    const type = this.secondSlug();
    if (type) this.form.controls.proofType.setValue(typeNamed(type, this.types));
  }

  protected levels() {
    const { proofType, proofTypeN2, proofTypeN3 } = this.form.getRawValue();
    return proofLevels(proofType, proofTypeN2, proofTypeN3);
  }

  protected changeSendProofType(): void {
    this.form.patchValue({ proofTypeN2: '', proofTypeN3: '', description: '' });
    this.form.markAsUntouched();
  }

  protected readonly save = async (): Promise<boolean> => {
    const body = proofRequest(this.form.getRawValue(), this.member);
    return this.errors.isDone(await this.requests.saveRequest('sendproof', body));
  };
}
