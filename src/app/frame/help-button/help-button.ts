import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  DestroyRef,
  type OnInit,
  ViewEncapsulation,
  inject,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { PlatformService } from '@app/core/platform/platform-service';
import { selectLivret } from '@app/records/store/slices';
import { assistantOptions } from './assistant-options';
import { LiveChat } from './live-chat';
import { makeDraggable } from './make-draggable';
import { type AssistantWindow, VirtualAssistant } from './virtual-assistant';

/**
 * Brings the outside virtual assistant and, on the web, the outside live chat into the page. Both draw
 * their buttons in the page's body and stay there when the route changes.
 */
@Component({
  selector: 'quorvane-cantoche-btn',
  template: '',
  styleUrl: './help-button.scss',
  // The assistant draws itself outside this element.
  encapsulation: ViewEncapsulation.None,
  host: { '(document:restartassistant)': 'restart()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HelpButton implements OnInit {
  private readonly document = inject(DOCUMENT);
  private readonly window = this.document.defaultView as AssistantWindow;
  private readonly platform = inject(PlatformService);
  private readonly projects = inject(SETTINGS).assistantProjects;
  private readonly translate = inject(TranslateService);
  private readonly assistant = inject(VirtualAssistant);
  private readonly chat = inject(LiveChat);
  private readonly livret = inject(Store).selectSignal(selectLivret);
  private readonly destroyRef = inject(DestroyRef);
  private timer?: ReturnType<typeof setTimeout>;
  private stopDragging?: () => void;

  ngOnInit(): void {
    if (this.platform.isDrhPlatform()) return;
    this.start();
    if (!this.platform.isAppMobile()) this.loadSalesForce();
    this.translate.onLangChange
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.start());
    this.destroyRef.onDestroy(() => {
      clearTimeout(this.timer);
      this.stopDragging?.();
    });
  }

  /** Starts the assistant, unless it is there in this language or the chat's button takes its place. */
  loadAssistant(): void {
    const { LivingActor } = this.window;
    const lang = this.translate.getCurrentLang() ?? 'fr';
    const marker = this.document.querySelector<HTMLElement>('.launch_Assistant_script');
    const { href: address } = this.window.location;
    const { livret } = this.livret();
    // These pages find out whether there is a booklet, which decides on the answers.
    const isExpected = livret === null && /tableau-de-bord|mes-services/.test(address);
    if (!LivingActor || isExpected || marker?.lang === lang || this.find('.helpButtonEnabled')) {
      return;
    }

    this.assistant.remove();
    this.document.body.append(
      Object.assign(this.document.createElement('span'), {
        className: 'launch_Assistant_script',
        lang,
      }),
    );
    new LivingActor.Assistant(
      assistantOptions({
        lang,
        address,
        livret: livret ?? false,
        isSandrel: this.platform.isSandrel(),
        projects: this.projects,
      }),
    );
  }

  loadSalesForce(): void {
    void this.chat.start();
  }

  /** Whether there was a button to move. */
  makeHelpButtonDraggable(): boolean {
    const button = this.find('.helpButtonEnabled') ?? this.find('.LA_EmbedCallAreaA');
    if (!button) return false;
    this.stopDragging?.();
    this.stopDragging = makeDraggable(button);
    return true;
  }

  /** Anew, it begins with its button. */
  protected restart(): void {
    this.assistant.remove();
    this.start();
  }

  private start(): void {
    this.loadAssistant();
    this.lookAgain(2000);
  }

  /** The vendors' scripts and buttons come late, or never. */
  private lookAgain(delay: number): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      this.loadAssistant();
      if (!this.makeHelpButtonDraggable()) this.lookAgain(1000);
    }, delay);
  }

  private find(selector: string): HTMLElement | null {
    return this.document.querySelector(selector);
  }
}
