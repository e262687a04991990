import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { Store } from '@ngrx/store';
import { selectMember } from '@app/records/store/user-slice';
import { Field } from '@app/ui/field/field';
import { type RequestPerson, coveredPeople } from './request-parts';

/** Whom the request is about: the member or somebody covered with them. Always required. */
@Component({
  selector: 'quorvane-request-person',
  imports: [Field, ReactiveFormsModule],
  template: `
    <quorvane-field [label]="label()" [hint]="hint()" [errorText]="errorText()">
      <select required [formControl]="control()">
        <option [ngValue]="null"></option>
        @for (person of people(); track person) {
          <option [ngValue]="person">
            {{ person.civility.firstname }} {{ person.civility.lastname }}
          </option>
        }
      </select>
    </quorvane-field>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RequestPersonSelect {
  readonly label = input.required<string>();
  readonly control = input.required<FormControl<RequestPerson | null>>();
  readonly hint = input('');
  /** Shown while nobody is chosen, in place of the usual line. */
  readonly errorText = input('');

  private readonly member = inject(Store).selectSignal(selectMember)()!;
  /** Everybody, unless the request is open to some alone. */
  readonly people = input<RequestPerson[]>(coveredPeople(this.member));
}
