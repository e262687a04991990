/*
 * Lets a member question the virtual assistant by typing or by choosing a topic, and shows the way
 * to a contact page when its script cannot be had. Typed text and topics both end in `ask`, which
 * waits for the assistant, sends the question under the loader and then scrolls to the results.
 * The conversation is held as a promise in `assistant`, which `loadNextScript` replaces after the
 * first rendering and at each change of language. Questions asked during a loading therefore wait
 * for the conversation to come.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  DestroyRef,
  type ElementRef,
  afterNextRender,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { firstValueFrom, timer } from 'rxjs';
import { SETTINGS } from '@app/core/configuration/settings';
import { PlatformService } from '@app/core/platform/platform-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { UserService } from '@app/core/session/user-service';
import { assistantOptions } from '@app/frame/help-button/assistant-options';
import { type AssistantInstance, VirtualAssistant } from '@app/frame/help-button/virtual-assistant';
import { selectLivret } from '@app/records/store/slices';
import { DocumentTile } from '@app/ui/document-tile/document-tile';

/** Puts questions to the outside virtual assistant, which answers inside this page. */
@Component({
  selector: 'quorvane-faq-normal',
  imports: [DocumentTile, RouterLink, TranslatePipe],
  templateUrl: './faq-normal.html',
  styleUrl: './faq-normal.scss',
  host: { '(click)': 'formatUrlForAppMobile()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FaqNormal {
  private readonly document = inject(DOCUMENT);
  private readonly destroyRef = inject(DestroyRef);
  private readonly translate = inject(TranslateService);
  private readonly loader = inject(LoaderService);
  private readonly platform = inject(PlatformService);
  private readonly virtualAssistant = inject(VirtualAssistant);
  private readonly projects = inject(SETTINGS).assistantProjects;
  private readonly livret = inject(Store).selectSignal(selectLivret);
  /**
   * Read once, when the component is created: it decides both the contact page and the assistant's
   * options.
   */
  private readonly isDrh = inject(UserService).isDrhUser();
  private readonly resultsZone = viewChild.required<ElementRef<HTMLElement>>('resultsZone');
  /**
   * Starts out settled and empty, so the first loading finds nothing to destroy, and a question
   * asked before it is simply not sent.
   */
  private assistant = Promise.resolve<AssistantInstance | undefined>(undefined);

  /** Without the assistant's script there is nobody to ask here. */
  protected readonly isMissing = signal(false);
  protected readonly contact = this.isDrh
    ? { route: '/mon-espace-drh/contact', label: 'employeeArea.contact.mainTitle' }
    : {
        route: '/mon-espace/mes-demandes/poser-une-question',
        label: 'employeeArea.message.askquestion.title',
      };

  /**
   * A name goes into two translation keys, one for the label and one for the tag, so changing its
   * spelling here changes both keys that are looked up.
   */
  protected readonly topics = [
    this.topic('optiqueDentaire', 'im-optique'),
    this.topic('hostpitalisationMaternite', 'im-hospitalisation'),
    this.topic('autresSoins', 'im-consultation'),
    this.topic('mesInfosMonContrat', 'im-compte'),
    this.topic('carteTiersPayant', 'im-carte-tiers-payant'),
    this.topic('decouvrir', 'im-espace-quorva'),
  ];

  constructor() {
    // The assistant is given the selector of an element to settle in, so it is started only once
    // the view has been rendered.
    afterNextRender(() => this.loadNextScript());
    // `takeUntilDestroyed` without an argument works only in an injection context such as this
    // constructor. Elsewhere the class passes `destroyRef`.
    this.translate.onLangChange.pipe(takeUntilDestroyed()).subscribe(() => this.loadNextScript());
  }

  protected sendInput(event: Event): void {
    this.askTyped(event.target as HTMLInputElement, (assistant) => assistant.sendInput(event));
  }

  protected sendSearchInput(field: HTMLInputElement): void {
    this.askTyped(field, (assistant) => assistant.sendSearchInput(field));
  }

  /**
   * Takes a translation key and translates it at the moment of asking, so the tag is in the
   * language of the day. The prefix `tags:` sets it apart from a typed question.
   */
  protected sendAndScrollTo(tag: string): void {
    this.ask((assistant) => assistant.sendAndScrollTo(`tags:${this.translate.instant(tag)}`));
  }

  /** The phone app has no other window to open an answer's links in. */
  protected formatUrlForAppMobile(): void {
    // Elsewhere the links keep their own window. In the app, each click that reaches the host
    // starts its own wait, after which the links of older answers are handled again too, without
    // harm.
    if (!this.platform.isAppMobile()) return;
    // An answer takes its time, and nothing tells when it is there.
    timer(3500)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() =>
        this.document
          .querySelectorAll('#div_id .LAA_FluxGroup [target="_blank"]')
          .forEach((link) => link.removeAttribute('target')),
      );
  }

  /** Starts the assistant in the current language, in place of the one before. */
  private loadNextScript(): void {
    // Kept aside because the callback runs after the field has been overwritten: awaiting
    // `this.assistant` in there would make the promise wait for itself.
    const former = this.assistant;
    // The field changes at once, before anything has loaded. A second change of language thus
    // queues behind the first, and each conversation is destroyed before its successor starts.
    this.assistant = this.virtualAssistant.load().then(async (scripts) => {
      (await former)?.destroy();
      // Takes away the first call area found for each of the two states. At the first loading
      // there may be none, which the `?.` passes over.
      for (const state of ['HasResult', 'Searching']) {
        this.document
          .querySelector(`.LA_EmbedCallArea.LAA_CallButton.LA_EmbedCall${state}`)
          ?.remove();
      }
      // Set at each loading, so a later one that brings the script clears it again.
      this.isMissing.set(!scripts);
      // The page may have been left while the script was loading, and then no conversation is
      // started. With `undefined` as the result, `ask` sends nothing.
      if (!scripts || this.destroyRef.destroyed) return undefined;
      // Created for its effect alone, as the instance is fetched from the class below. An unknown
      // `livret` counts as `true`, while a recorded `false` stays `false`.
      new scripts.Assistant(
        assistantOptions({
          lang: this.translate.getCurrentLang() ?? 'fr',
          address: this.document.location.href,
          livret: this.livret().livret ?? true,
          isDrh: this.isDrh,
          isSandrel: this.platform.isSandrel(),
          projects: this.projects,
          divID: '#livingActorAssistant',
        }),
      );
      // The help button may start one of its own later, which would then be the current one.
      return (scripts.Quorvane = scripts.Assistant.getInstance());
    });
  }

  private topic(name: string, icon: string) {
    // The promise settles as soon as the question is handed over, without waiting for the answer.
    const open = async () => this.sendAndScrollTo(`employeeArea.faq.tag.${name}`);
    return { label: `employeeArea.faq.theme.${name}`, icon, open };
  }

  /**
   * Blanks alone are no question: with "  " in the field, the focus goes back to it and nothing is
   * sent.
   */
  private askTyped(field: HTMLInputElement, send: (assistant: AssistantInstance) => void): void {
    if (field.value.trim()) this.ask(send);
    else field.focus();
  }

  private ask(send: (assistant: AssistantInstance) => void): void {
    const answer = async () => {
      // Read when the work runs, so a question asked during a change of language goes to the new
      // conversation.
      const assistant = await this.assistant;
      if (assistant) send(assistant);
      // Sending gives nothing back to wait for. This pause of 1.3 seconds keeps the work going a
      // little, so that the scrolling comes after it.
      await firstValueFrom(timer(1300));
    };
    // Leaving the page ends the subscription, so no scrolling is tried on a view that has gone.
    this.loader
      .during(answer)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.scroll());
  }

  private scroll(): void {
    const calm = matchMedia('(prefers-reduced-motion: reduce)').matches;
    const zone = this.resultsZone().nativeElement;
    // A phone's keyboard would stay over the answer.
    zone.focus({ preventScroll: true });
    // The focus above was told not to scroll, so this is the one movement. People who ask for
    // reduced motion do not get the smooth one.
    zone.scrollIntoView({
      behavior: calm ? 'auto' : 'smooth',
      block: 'start',
      inline: 'nearest',
    });
  }
}
