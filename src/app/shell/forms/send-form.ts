import {
  Directive,
  ElementRef,
  Injector,
  afterNextRender,
  inject,
  input,
  signal,
} from '@angular/core';
import { FormGroupDirective } from '@angular/forms';
import { LoaderService } from '@app/core/popup/loader-service';

/**
 * The one way to send a form. `quorvaneSend` is called once every field is right; while its promise
 * runs, under the spinner, further presses do nothing. A refused field gets the focus, with its reason.
 *
 *     <form #sending="quorvaneSend" [formGroup]="form" [quorvaneSend]="save">
 *
 *     protected readonly save = async () => { … };
 *
 * What was typed stays, whatever comes of it: a form is only emptied or left by its own page.
 */
@Directive({
  selector: 'form[quorvaneSend]',
  exportAs: 'quorvaneSend',
  host: { novalidate: '', '(submit)': 'send()', '[attr.aria-busy]': 'isRunning() || null' },
})
export class SendForm {
  readonly quorvaneSend = input.required<() => Promise<unknown>>();

  private readonly element = inject<ElementRef<HTMLFormElement>>(ElementRef).nativeElement;
  private readonly group = inject(FormGroupDirective);
  private readonly loader = inject(LoaderService);
  private readonly injector = inject(Injector);
  private readonly running = signal(false);
  readonly isRunning = this.running.asReadonly();

  async send(): Promise<void> {
    if (this.running()) return;
    const { form } = this.group;
    form.markAllAsTouched();
    if (form.valid) {
      this.running.set(true);
      try {
        await this.loader.withLoader(this.quorvaneSend());
      } finally {
        this.running.set(false);
      }
    }
    // Fields are refused by their rules, or by the answer. The reason has to stand beside the field
    // before a screen reader comes to it.
    if (!form.invalid) return;
    afterNextRender({ read: () => focusFirstRefusal(this.element) }, { injector: this.injector });
  }
}

/** Leads to the first refused field, opening what it is folded in; answers whether there is one. */
export function focusFirstRefusal(form: HTMLElement): boolean {
  // A group is refused with each of its fields; only the innermost names the place.
  const refused = form.querySelector<HTMLElement>('.ng-invalid:not(:has(.ng-invalid))');
  const fields = 'input, select, textarea, button, [tabindex]';
  const field = refused?.matches(fields) ? refused : refused?.querySelector<HTMLElement>(fields);
  if (!field) return false;
  for (let fold = field.closest('details'); fold; fold = fold.parentElement!.closest('details')) {
    fold.open = true;
  }
  field.focus();
  return true;
}
