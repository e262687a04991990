/*
 * Takes one page through a series of sendings, each building on the state that the last one left.
 * The test holds every answer back until it resolves it by hand, so it can look at the form while
 * a sending is running.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { LoaderService } from '@app/core/popup/loader-service';
import { SendForm } from './send-form';

/**
 * The inner `div` carries the same group as the form, so both are marked invalid along with a
 * refused field, and only the innermost mark names the place. The select starts inside a closed
 * fold.
 */
@Component({
  imports: [ReactiveFormsModule, SendForm],
  template: `
    <form [formGroup]="form" [quorvaneSend]="save" (sent)="isSent = true">
      <div [formGroup]="form"><input formControlName="name" /></div>
      <details formGroupName="address">
        <summary>Address</summary>
        <select formControlName="city"></select>
      </details>
      <button>Save</button>
    </form>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class Page {
  readonly form = new FormGroup({
    name: new FormControl('Marie'),
    address: new FormGroup({ city: new FormControl('', Validators.required) }),
  });
  isSent = false;
  /**
   * One resolver for each call of `save`, so the length counts how often the form was really sent.
   */
  readonly answers: ((answer?: boolean) => void)[] = [];
  readonly save = () => new Promise<boolean | undefined>((resolve) => this.answers.push(resolve));
}

describe('sending a form', () => {
  it('leads to a refused field, sends once, and to what the answer refused', async () => {
    const scrollIntoView = vi.fn();
    Element.prototype.scrollIntoView = scrollIntoView;
    // Runs the work at once, without a spinner.
    const withLoader = <Result>(work: () => Promise<Result>) => work();
    TestBed.configureTestingModule({
      providers: [{ provide: LoaderService, useValue: { withLoader } }],
    });
    const fixture = TestBed.createComponent(Page);
    const page = fixture.componentInstance;
    const element: HTMLElement = fixture.nativeElement;
    // An element outside the document can't take the focus.
    document.body.append(element);
    await fixture.whenStable();
    const press = async () => {
      element.querySelector('button')!.click();
      await fixture.whenStable();
    };

    // The city is required and empty, so this press opens the fold and focuses the select without
    // calling `save`.
    await press();
    await vi.waitFor(() => expect(document.activeElement).toBe(element.querySelector('select')));
    expect(element.querySelector('details')!.open).toBe(true);
    expect(scrollIntoView.mock.contexts).toEqual([element.querySelector('select')]);
    expect(page.answers).toHaveLength(0);

    page.form.patchValue({ address: { city: 'Lyon' } });
    await press();
    // The first promise is still open, so this second press is dropped.
    await press();
    expect(page.answers).toHaveLength(1);

    // The failure has to be set before the answer, because `send` reads the controls as soon as
    // the promise resolves. It outweighs the `true`.
    page.form.controls.name.setErrors({ unknown: true });
    page.answers[0](true);
    await vi.waitFor(() => expect(document.activeElement).toBe(element.querySelector('input')));
    expect([page.form.value.name, page.isSent]).toEqual(['Marie', false]);

    // The answer may have meant another field: nothing but a next try can tell.
    page.form.patchValue({ address: { city: 'Nantes' } });
    await press();
    page.answers[1]();
    await fixture.whenStable();
    // A function that forgets to answer has not said that all went through.
    expect(page.isSent).toBe(false);
    await press();
    page.answers[2](true);
    await vi.waitFor(() => expect(page.isSent).toBe(true));

    // A field whose question is still out may come to be refused.
    const { city } = page.form.controls.address.controls;
    city.markAsPending();
    await press();
    // Ends the wait with an invalid form, so `save` isn't called and the count stays at 3.
    city.setValue('');
    await fixture.whenStable();
    expect(page.answers).toHaveLength(3);
    city.markAsPending();
    await press();
    // This time the wait ends with a valid form, and the same press goes on to the fourth call.
    city.setValue('Lyon');
    await vi.waitFor(() => expect(page.answers).toHaveLength(4));
    element.remove();
  });
});
