import {
  DOCUMENT,
  DestroyRef,
  Directive,
  ElementRef,
  Injector,
  afterNextRender,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import {
  type AbstractControl,
  FormArray,
  type FormControlStatus,
  FormGroup,
  FormGroupDirective,
} from '@angular/forms';
import { filter, firstValueFrom } from 'rxjs';
import { LoaderService, spinnerDelay } from '@app/core/popup/loader-service';
import { SharedPopups } from '@app/core/popup/shared-popups';
import { focusInView } from '../page/focus-in-view';

/**
 * The one way to send a form. `quorvaneSend` is called once every field is right; while its promise
 * runs, under the spinner, further presses do nothing, and nothing can be typed. `sent` follows when
 * everything went through: the function answered `true` and set no failure on a control, and the page was
 * not left meanwhile.
 *
 *     <form #sending="quorvaneSend" [formGroup]="form" [quorvaneSend]="save" (sent)="leave()">
 *
 *     protected readonly save = async () => { … };
 *
 * A refused field gets the focus, with its reason, once the popups about it are closed. What was typed
 * stays, whatever comes of it: a form is only emptied or left by its own page.
 */
@Directive({
  selector: 'form[quorvaneSend]',
  exportAs: 'quorvaneSend',
  host: { novalidate: '', '(submit)': 'send()', '[attr.aria-busy]': 'isRunning() || null' },
})
export class SendForm {
  readonly quorvaneSend = input.required<() => Promise<unknown>>();
  /** Asked before the fields are looked at; after a no, which the page explains, nothing happens. */
  readonly canSend = input<() => boolean>(() => true);
  readonly sent = output();

  private readonly element = inject<ElementRef<HTMLFormElement>>(ElementRef).nativeElement;
  private readonly document = inject(DOCUMENT);
  private readonly group = inject(FormGroupDirective);
  private readonly loader = inject(LoaderService);
  private readonly popups = inject(SharedPopups);
  private readonly injector = inject(Injector);
  private readonly page = inject(DestroyRef);
  private readonly running = signal(false);
  private refusedByAnswer: AbstractControl[] = [];
  readonly isRunning = this.running.asReadonly();

  async send(): Promise<void> {
    if (this.running() || !this.canSend()()) return;
    const { form } = this.group;
    // What the last answer refused may have been mended in another field: the next answer will tell.
    this.refusedByAnswer.forEach((control) => control.updateValueAndValidity());
    this.refusedByAnswer = [];
    form.markAllAsTouched();
    const pressed = this.document.activeElement as HTMLElement | null;
    // The field that this press has left may come to other rules, which the next render brings.
    if (form.invalid) await this.rendered();
    // A field may still ask about what was typed last, such as the town of a zip code.
    if (form.pending) {
      await this.run(() => firstValueFrom(form.statusChanges.pipe(filter(isKnown))));
    }
    if (this.page.destroyed || this.running()) return;
    if (form.valid) {
      const answer = await this.run(this.quorvaneSend());
      if (this.page.destroyed) return;
      this.refusedByAnswer = refusedControls(form);
      // A function without an answer has led people on by itself, or has forgotten it: nothing is said to be sent.
      if (answer !== false && form.valid) {
        if (answer === true) this.sent.emit();
        return;
      }
    }
    await this.popups.allClosed();
    if (this.page.destroyed) return;
    if (form.invalid) {
      // The reason has to stand beside the field before a screen reader comes to it.
      await this.rendered();
      focusFirstRefusal(this.element);
    } else if (this.document.activeElement?.matches('body, main')) {
      // Spinner and popup took the focus away; the next try begins where this one did.
      pressed?.focus();
    }
  }

  private async run(work: () => Promise<unknown>): Promise<unknown> {
    this.running.set(true);
    // Its other forms wait too: they may be steps of the same request.
    const page = this.element.closest<HTMLElement>('quorvane-page') ?? this.element;
    const outcome = this.loader.withLoader(work);
    // After the spinner, which notes who has the focus.
    const stillness = setTimeout(() => (page.inert = true), spinnerDelay);
    try {
      return await outcome;
    } finally {
      clearTimeout(stillness);
      page.inert = false;
      this.running.set(false);
    }
  }

  private rendered(): Promise<void> {
    return new Promise((resolve) => {
      afterNextRender({ read: () => resolve() }, { injector: this.injector });
    });
  }
}

const isKnown = (status: FormControlStatus) => status !== 'PENDING';

function refusedControls(control: AbstractControl): AbstractControl[] {
  const hasParts = control instanceof FormGroup || control instanceof FormArray;
  const parts = hasParts ? Object.values<AbstractControl>(control.controls) : [];
  return [...parts.flatMap(refusedControls), ...(control.errors ? [control] : [])];
}

/** Leads to the first refused field, opening what it is folded in; answers whether there is one. */
export function focusFirstRefusal(form: HTMLElement): boolean {
  // A group is refused with each of its fields; only the innermost names the place.
  const innermost = [...form.querySelectorAll<HTMLElement>('.ng-invalid')].filter(
    (place) => !place.querySelector('.ng-invalid'),
  );
  // File inputs are hidden behind a button.
  const fields = 'input:not([type=file]), select, textarea, button:enabled, [tabindex]';
  // Some groups are drawn in several blocks: the refused field may stand in a later one.
  const isControl = (place: HTMLElement) => place.matches(fields) || place.localName.includes('-');
  const refused = innermost.find(isControl) ?? innermost[0];
  const field = refused?.matches(fields) ? refused : refused?.querySelector<HTMLElement>(fields);
  if (!field) return false;
  for (let fold = field.closest('details'); fold; fold = fold.parentElement!.closest('details')) {
    fold.open = true;
  }
  focusInView(field);
  return true;
}
