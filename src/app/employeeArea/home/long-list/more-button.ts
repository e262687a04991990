/*
 * Lets the reader extend a Pages list from a button that exists only while hasMore is true. The
 * new rows appear through the signals of Pages itself, so nothing is passed back to the parent;
 * only the outcome goes to ErrorService.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import type { Pages } from './pages';

/** Shows the next page of a long list; gone once everything is there. */
@Component({
  selector: 'quorvane-more-button',
  imports: [TranslatePipe],
  template: `
    @if (pages()?.hasMore()) {
      <button type="button" class="btn btn-secondary" (click)="viewMore()">
        {{ label() | translate }}
      </button>
    }
  `,
  styles: `
    :host {
      display: grid;
      justify-content: center;
      margin-top: 28px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MoreButton {
  readonly pages = input.required<Pages<{ id: number | string }> | undefined>();
  /** A translation key. */
  readonly label = input.required<string>();

  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);

  /**
   * Without pages the optional call gives undefined, and no outcome is reported. After a failed
   * page hasMore stays true, so the button remains for another try.
   */
  protected async viewMore(): Promise<void> {
    const result = await this.loader.withLoader(async () => this.pages()?.more());
    if (result) this.errors.isDone(result);
  }
}
