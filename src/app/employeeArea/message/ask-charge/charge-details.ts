/*
 * Takes an accepted stay and its hospital as inputs, lists the address for checking, and sends the
 * confirmation with a fax number and files. Where the fax number comes from depends on the
 * beneficiary: the hospital's record for one marked isIsante, the form for the others. On first
 * display the component draws the focus to itself, as it replaces the step before it.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  computed,
  inject,
  input,
  output,
} from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { selectMember } from '@app/records/store/user-slice';
import { Field } from '@app/ui/field/field';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { SendForm } from '@app/ui/forms/send-form';
import { focusInView } from '@app/ui/page/focus-in-view';
import { CustomFrenchPhone } from '@app/ui/phone/custom-french-phone';
import { groupPhoneField } from '@app/ui/phone/french-phone';
import { RequestFiles } from '../request-files';
import { type HospitalStay, chargeDetailsRequest } from '../request-payloads';
import { type HospitalCoverInfo, RequestService } from '../request-service';
import { RequestSubmit } from '../request-submit';

/** Confirms a hospital cover: the hospital's address to check, and the fax number that it goes to. */
@Component({
  selector: 'quorvane-charge-details',
  imports: [
    CustomFrenchPhone,
    Field,
    ReactiveFormsModule,
    RequestFiles,
    RequestSubmit,
    SendForm,
    TranslatePipe,
  ],
  templateUrl: './charge-details.html',
  styles: `
    :host {
      display: block;
      outline: none;
    }

    .facts {
      margin-bottom: 20px;
    }
  `,
  host: { tabindex: '-1' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChargeDetails {
  readonly stay = input.required<HospitalStay>();
  readonly hospital = input.required<HospitalCoverInfo>();
  readonly sent = output();

  private readonly requests = inject(RequestService);
  private readonly errors = inject(ErrorService);
  /**
   * Read once, when the component is created; the store must hold a member by then.
   */
  private readonly member = inject(Store).selectSignal(selectMember)()!.user;

  /** The back office knows where to send this person's cover: no fax number is asked for. */
  protected readonly hasIsante = computed(() => !!this.stay().beneficiary?.isIsante);
  /**
   * The labels are keys or parts of keys, not finished text. The entrance number may be left empty
   * and then shows as a dash; the address parts are passed on as they came.
   */
  protected readonly facts = computed(() => {
    const { mentionSupplAdresse, codePostale, bureauDistributeur, libellePays } = this.hospital();
    return [
      { label: 'numberEntrance', value: this.stay().numberEntrance || '-' },
      { label: 'address.street', value: mentionSupplAdresse },
      { label: 'address.zipcode', value: codePostale },
      { label: 'address.city', value: bureauDistributeur },
      { label: 'address.country', value: libellePays },
    ];
  });
  /**
   * In the files entry the outer array is the form builder's notation and the inner one the
   * initial value: a control that starts with an empty list.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    fax: '',
    files: [[] as RequestAttachment[]],
  });

  constructor() {
    // The button that had the focus is gone.
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // The host can be focused only by script, through its tabindex of -1. Waiting for the next
    // render lets the content stand before the view is moved to it.
    afterNextRender({ read: () => focusInView(host) });
  }

  /**
   * An emptied field is left alone; grouping is applied only where there is text.
   */
  protected formatFaxNumber(field: HTMLInputElement, event: Event): void {
    if (field.value) groupPhoneField(this.form.controls.fax, field, event);
  }

  protected readonly save = async (): Promise<boolean> => {
    const { fax, files } = this.form.getRawValue();
    // For an isIsante beneficiary the form's fax value is ignored, and a hospital without a number
    // sends an empty text. For anyone else the typed value is sent: a hospital number of "01 40 00
    // 00 00" then plays no part.
    const body = chargeDetailsRequest(
      this.stay(),
      { fax: this.hasIsante() ? (this.hospital().numFax ?? '') : fax, files },
      this.member,
    );
    // The answer's content is not read here: isDone alone decides whether the form counts as sent.
    return this.errors.isDone(await this.requests.saveRequest('askchargedetails', body));
  };
}
