/*
 * Loads the people through `PersonService` and keeps the result of `screenLoad` for the template.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { PersonService } from './person-service';

/** The smallest page that lists something, to copy. */
@Component({
  selector: 'quorvane-people',
  imports: [ListState, Page, TranslatePipe],
  templateUrl: './people.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class People {
  private readonly service = inject(PersonService);

  /**
   * The list depends on no parameter, so the first function gives the same value each time; the
   * second does the fetching.
   */
  protected readonly people = screenLoad(
    () => 'all',
    () => this.service.getAll(),
  );
}
