import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { Field } from '@app/ui/field/field';
import { requestsAddress } from './request-address';
import type { RequestTypeOption } from './request-lists';

/** What kind of proof, quote or question it is; always required. */
@Component({
  selector: 'quorvane-request-type',
  imports: [Field, ReactiveFormsModule, TranslatePipe],
  template: `
    <quorvane-field [label]="label()">
      <select
        required
        [formControl]="control()"
        [attr.aria-label]="
          about() && ('employeeArea.message.specify' | translate: { choice: about() | translate })
        "
        (change)="showInAddress()"
      >
        <!-- Apple's lists take their first entry for chosen when they open. -->
        @if (isApple) {
          <option value=""></option>
        }
        @for (type of types(); track type.id) {
          <option [value]="type.id">{{ type.name | translate }}</option>
        }
      </select>
    </quorvane-field>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RequestTypeSelect {
  readonly label = input.required<string>();
  readonly types = input.required<RequestTypeOption[]>();
  readonly control = input.required<FormControl<string>>();
  /** The choice before, where the label says no more than "...". */
  readonly about = input<string>();
  /** The form's own segment, where its address names the chosen type behind it. */
  readonly slug = input('');

  private readonly router = inject(Router);
  protected readonly isApple = inject(PlatformService).isApple();

  protected showInAddress(): void {
    const { value } = this.control();
    if (!this.slug() || !value) return;
    // The form stays where it is, and Back leaves it at once.
    void this.router.navigate([requestsAddress, this.slug(), value], {
      replaceUrl: true,
      scroll: 'manual',
    });
  }
}

/** The type that an address names, in any letter case; one that no list offers stands as it is. */
export function typeNamed(name: string, types: RequestTypeOption[]): string {
  return types.find(({ id }) => id.toLowerCase() === name.toLowerCase())?.id ?? name;
}
