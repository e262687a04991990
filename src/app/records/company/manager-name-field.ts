import { Directive, inject } from '@angular/core';
import { NgControl } from '@angular/forms';
import { toManagerName } from './manager-name';

/** A manager's name: once the field is left, it shows the name as it is sent. */
@Directive({
  selector: 'input[quorvaneManagerName]',
  host: { '(change)': 'writeName()' },
})
export class ManagerNameField {
  private readonly directive = inject(NgControl);

  protected writeName(): void {
    const { control } = this.directive;
    control?.setValue(toManagerName(control.value));
  }
}
