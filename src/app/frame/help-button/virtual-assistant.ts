import { DOCUMENT, Injectable, inject } from '@angular/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { loadScript } from '@app/core/platform/load-script';
import { SessionRecord } from '@app/core/session/session-record';
import type { AssistantOptions } from './assistant-options';

/** One conversation of the outside virtual assistant. */
export interface AssistantInstance {
  /** Opens the conversation in a window of its own. */
  startChat(): void;
  destroy(): void;
  /** Takes the question from the field in which Enter was pressed. */
  sendInput(event: Event): void;
  sendSearchInput(field: HTMLInputElement): void;
  sendAndScrollTo(query: string): void;
}

/** Global of its script. */
export interface LivingActor {
  Assistant: {
    new (options: AssistantOptions): unknown;
    getInstance(): AssistantInstance;
  };
  /** Where the vendor's own scripts look for the conversation that the page talks to. */
  Quorvane?: AssistantInstance;
}

export interface AssistantWindow extends Window {
  LivingActor?: LivingActor;
}

/** The outside virtual assistant's script, loaded once for everybody who needs it. */
@Injectable({ providedIn: 'root' })
export class VirtualAssistant {
  private readonly document = inject(DOCUMENT);
  private readonly window = this.document.defaultView as AssistantWindow;
  private readonly address = inject(SETTINGS).scripts.virtualAssistant;
  private loading?: Promise<void>;

  constructor() {
    // What somebody has asked is not for whoever comes next.
    inject(SessionRecord).left.subscribe(() => this.remove());
  }

  /** Answers nothing where the script cannot be had; the next call tries again. */
  async load(): Promise<LivingActor | undefined> {
    if (!this.window.LivingActor && this.address) {
      this.loading ??= loadScript(this.document, this.address);
      await this.loading.catch(() => (this.loading = undefined));
    }
    return this.window.LivingActor;
  }

  /** Its script has no call that closes its window. */
  remove(): void {
    for (const part of [
      'launch_Assistant_script',
      'LivingActorACallButton',
      'LivingActor_IWindow',
    ]) {
      this.document.querySelector(`.${part}`)?.remove();
    }
  }
}
