/*
 * Opens DialogContentSample with or without a way to dismiss it, and shows the answer once the
 * dialog is over.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { DialogService } from '@app/ui/dialog/dialog-service';
import { DialogContentSample } from './dialog-content-sample';

@Component({
  selector: 'quorvane-dialog-sample',
  template: `
    <section class="card">
      <header class="card-head"><h2>Dialog</h2></header>
      <div class="card-body">
        <div class="btn-row">
          <button type="button" class="btn btn-secondary" (click)="open(true)">Closable</button>
          <button type="button" class="btn btn-secondary" (click)="open(false)">Answer only</button>
        </div>
        <p>Answer: {{ answer() }}</p>
      </div>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DialogSample {
  private readonly dialogs = inject(DialogService);
  protected readonly answer = signal('');

  protected async open(closable: boolean): Promise<void> {
    // open(true) passes the 'close' button and lets a click outside close the dialog; open(false)
    // passes neither, which leaves the content's own answer.
    const answer = await this.dialogs.open(DialogContentSample, {
      heading: 'Congé parental',
      button: closable ? 'close' : undefined,
      closesOutside: closable,
      inputs: { person: 'Claire Martin' },
    });
    // Only null or undefined becomes 'none'; an empty answer would stay empty.
    this.answer.set(answer ?? 'none');
  }
}
