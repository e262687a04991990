import { ChangeDetectionStrategy, Component, effect, input, output } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { Field } from '@app/ui/field/field';
import type { Speciality, SpecialityGroup } from './speciality';

/** A list of specialities to choose from, each choice of which opens a search. Texts are translation keys. */
@Component({
  selector: 'quorvane-speciality-select',
  imports: [Field, ReactiveFormsModule, TranslatePipe],
  template: `
    <quorvane-field [label]="label()" [hint]="hint()">
      <select [formControl]="speciality" (change)="choose()" (keydown)="openList($event)">
        <option [ngValue]="null" disabled>{{ prompt() | translate }}</option>
        @for (group of groups(); track group.category) {
          <optgroup [label]="group.category">
            @for (option of group.options; track option.slug) {
              <option [ngValue]="option">{{ option.name }}</option>
            }
          </optgroup>
        }
      </select>
    </quorvane-field>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SpecialitySelect {
  readonly label = input.required<string>();
  readonly hint = input('');
  readonly prompt = input('employeeArea.dashboard.selectSpeciality');
  /** Undefined while they load. */
  readonly groups = input<SpecialityGroup[]>();
  readonly chosen = output<Speciality>();

  protected readonly speciality = new FormControl<Speciality | null>(null);
  constructor() {
    // What was chosen is not in a new list.
    effect(() => {
      this.groups();
      this.speciality.reset();
    });
  }

  /** On a closed list, arrows and letters choose at every press: each would open a search. */
  protected openList(event: KeyboardEvent): void {
    const { key, target, altKey, ctrlKey, metaKey } = event;
    const isChoice = /^(Arrow.+|Page.+|Home|End|\S)$/.test(key) && !altKey && !ctrlKey && !metaKey;
    const list = target as HTMLSelectElement;
    // Other browsers open it by themselves, or not at all.
    const canOpen = 'showPicker' in list && CSS.supports('selector(:open)');
    if (!isChoice || !canOpen || list.matches(':open')) return;
    event.preventDefault();
    list.showPicker();
  }

  protected choose(): void {
    const { value } = this.speciality;
    if (!value) return;
    // A list says nothing when what it shows is chosen again, and whoever has closed a search may want it back.
    this.speciality.reset();
    this.chosen.emit(value);
  }
}
