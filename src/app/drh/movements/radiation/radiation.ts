/*
 * Shows a page on which an employee is looked up and, once one is found, the form to end the
 * cover. When the form reports that it was sent, the page's done flag is set and the template
 * takes the form away.
 */
import { ChangeDetectionStrategy, Component, input, viewChild } from '@angular/core';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { employeeLookup } from '../lookup/employee-lookup';
import { RequestPage } from '../lookup/request-page';
import { RadiationForm } from './radiation-form';

/** The request to end an employee's cover. */
@Component({
  selector: 'quorvane-radiation',
  imports: [RadiationForm, RequestPage],
  template: `
    <quorvane-request-page #page heading="Radiation" [lookup]="lookup">
      @if (!page.requestIsDone() && lookup.found(); as found) {
        <quorvane-radiation-form [found]="found" (sent)="page.requestIsDone.set(true)" />
      }
    </quorvane-request-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Radiation {
  readonly searchHash = input<string>();

  protected readonly lookup = employeeLookup('/mon-espace-drh/frais/radiation', this.searchHash);
  /**
   * Undefined until an employee is found, and again once the request is done.
   */
  private readonly request = viewChild(RadiationForm);

  constructor() {
    askBeforeUnload(() => !this.canDeactivate());
  }

  /** Whether nothing would be lost. */
  canDeactivate(): boolean {
    // Without a form the optional chain gives undefined, so leaving is free; only a changed form
    // holds the user back.
    return !this.request()?.form.dirty;
  }
}
