/*
 * Either button first puts two fake globals on the window, `LivingActor` and `embedded_svc`, then
 * shows the help button. Building the fake assistant or calling the fake `init` draws a plain
 * button into the body of the page.
 */
import { ChangeDetectionStrategy, Component, DOCUMENT, inject, signal } from '@angular/core';
import { HelpButton } from '@app/frame/help-button/help-button';

/** Puts simple stand-ins in place of the vendors' scripts. */
@Component({
  selector: 'quorvane-help-button-sample',
  imports: [HelpButton],
  template: `
    <section class="card">
      <header class="card-head"><h2>Help button</h2></header>
      <div class="card-body">
        <div class="btn-row">
          <button type="button" class="btn btn-secondary" (click)="open('helpButtonDisabled')">
            Assistant
          </button>
          <button type="button" class="btn btn-secondary" (click)="open('helpButtonEnabled')">
            Live chat
          </button>
        </div>
      </div>
      @if (isOpen()) {
        <quorvane-cantoche-btn />
      }
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HelpButtonSample {
  private readonly document = inject(DOCUMENT);
  protected readonly isOpen = signal(false);

  protected open(chatState: string): void {
    // Inside the class below, `this` is the assistant being built; the arrow function keeps hold
    // of the component.
    const draw = (className: string, text: string) => this.draw(className, text);
    Object.assign(this.document.defaultView!, {
      LivingActor: {
        Assistant: class {
          constructor() {
            draw('LivingActorACallButton LA_EmbedCallAreaA', 'Assistant');
          }
        },
      },
      embedded_svc: {
        settings: {},
        // The state ends up as a class name, which `draw` looks at to hide or show the button.
        init: () => draw(`uiButton ${chatState}`, "Besoin d'aide ?"),
      },
    });
    // Set once the globals exist, since it makes the template create the help button. On a second
    // click it is already true: the globals are replaced, but no new help button is created.
    this.isOpen.set(true);
  }

  private draw(className: string, text: string): void {
    const button = this.document.createElement('button');
    button.className = `btn btn-primary ${className}`;
    button.innerHTML = '<span class="im-aide" style="font-size: 20px"></span>';
    button.append(text);
    button.style.cssText = 'position: fixed; top: 80%; left: 60%';
    // "uiButton helpButtonDisabled" is hidden; "uiButton helpButtonEnabled" and the assistant's
    // classes are not.
    button.hidden = className.endsWith('helpButtonDisabled');
    button.onclick = () => alert(text);
    this.document.body.append(button);
  }
}
