/*
 * Joins the employee lookup with the modification form on one page. The form is there only while
 * somebody is found and the request is not done; its `sent` event sets `requestIsDone`.
 */
import { ChangeDetectionStrategy, Component, input, viewChild } from '@angular/core';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { employeeLookup } from '../lookup/employee-lookup';
import { RequestPage } from '../lookup/request-page';
import { ModificationForm } from './modification-form';

/** The request to change an employee’s cover or family. */
@Component({
  selector: 'quorvane-modification',
  imports: [ModificationForm, RequestPage],
  template: `
    <quorvane-request-page #page heading="Modification" [lookup]="lookup">
      @if (!page.requestIsDone() && lookup.found(); as found) {
        <quorvane-modification-form [found]="found" (sent)="page.requestIsDone.set(true)" />
      }
    </quorvane-request-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Modification {
  readonly searchHash = input<string>();

  /**
   * The signal itself is passed, not its value, so that the lookup follows a change of address
   * while the page stays open.
   */
  protected readonly lookup = employeeLookup('/mon-espace-drh/frais/modification', this.searchHash);
  private readonly request = viewChild(ModificationForm);

  constructor() {
    askBeforeUnload(() => !this.canDeactivate());
  }

  /** Whether nothing would be lost. */
  canDeactivate(): boolean {
    // With no form on the screen, the query gives undefined and leaving is allowed.
    return !this.request()?.form.dirty;
  }
}
