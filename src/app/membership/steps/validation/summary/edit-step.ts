import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { type StepNumber, stepAddress } from '@app/records/enrolment/membership-steps';
import { readerWords } from '../../../step/reader-words';

/** The way from a part of the summary back to the step where it is entered. */
@Component({
  selector: 'quorvane-edit-step',
  imports: [RouterLink, TranslatePipe],
  template: `
    <a class="btn btn-secondary" [routerLink]="address()">
      {{ 'membership.stepValidation.btn.edit' | translate }}
      <span class="visually-hidden">: {{ words(subject()) | translate }}</span>
    </a>
  `,
  styles: ':host { display: block; margin-top: 20px; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EditStep {
  readonly step = input.required<StepNumber>();
  /** The login of the enrolling employee. */
  readonly employeeId = input.required<string>();
  /** Translation key of what is edited there, for those who only hear the link. */
  readonly subject = input.required<string>();

  private readonly isHr = inject(PlatformService).isDrhPlatform();
  protected readonly words = readerWords();
  protected readonly address = computed(() =>
    stepAddress(this.step(), this.employeeId(), this.isHr),
  );
}
