import { ChangeDetectionStrategy, Component, input, linkedSignal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { Page } from '@app/ui/page/page';
import type { EmployeeLookup } from './employee-lookup';
import { RhFormSuccess } from './rh-form-success';
import { Search } from './search';

/** What the requests about an employee have in common: who it is, then the form written inside. */
@Component({
  selector: 'quorvane-request-page',
  imports: [Page, RhFormSuccess, RouterLink, Search, TranslatePipe],
  templateUrl: './request-page.html',
  styleUrl: './request-page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RequestPage {
  readonly heading = input.required<string>();
  readonly lookup = input.required<EmployeeLookup>();
  /** The request about the employee who is shown has arrived: its form gives way. */
  readonly requestIsDone = linkedSignal({
    source: () => this.lookup().found(),
    computation: () => false,
  });
}
