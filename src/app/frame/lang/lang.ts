import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  type ElementRef,
  effect,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { ConsentService } from '@app/core/consent/consent-service';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SessionRecord } from '@app/core/session/session-record';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { CurrentTexts } from '@app/core/translation/current-texts';

/** Chooses the language of the interface; each new screen takes up the stored choice through it. */
@Component({
  selector: 'quorvane-lang',
  imports: [TranslatePipe],
  templateUrl: './lang.html',
  styleUrl: './lang.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Lang {
  /** Asks for the drop-down on every platform. */
  readonly selectList = input(false);
  readonly class = input('lang');

  private readonly platform = inject(PlatformService);
  private readonly translate = inject(TranslateService);
  private readonly texts = inject(CurrentTexts);
  private readonly session = inject(SessionRecord);
  private readonly authentification = inject(AuthentificationService);
  private readonly errors = inject(ErrorService);
  private readonly loader = inject(LoaderService);
  private readonly consent = inject(ConsentService);
  private readonly document = inject(DOCUMENT);

  protected readonly languages = ['fr', 'en'];
  protected readonly isAppMobile = this.platform.isAppMobile();
  protected readonly isDrhPlatform = this.platform.isDrhPlatform();
  protected readonly current = this.translate.currentLang;
  private readonly list = viewChild<ElementRef<HTMLSelectElement>>('list');
  /** Number of the last choice, the only one whose answer counts. */
  private lastChoice = 0;

  constructor() {
    this.translate.use(
      inject(LocalStorageService).getData('lang') || inject(ENVIRONMENT).defaultLang,
    );
    effect(() => this.consent.changeConsentManagerLang(this.current() ?? ''));
  }

  /** A signed-in user's choice applies once the back office has kept it. */
  protected async changeLang(lang: string): Promise<void> {
    if (!this.session.isOwn()) {
      this.translateApplication(lang);
      return;
    }
    const choice = ++this.lastChoice;
    const result = await this.loader.withLoader(() => this.authentification.saveLang(lang));
    if (choice !== this.lastChoice) return;
    if (result.success) {
      this.translateApplication(lang);
      return;
    }
    this.errors.httpError(result.data);
    const list = this.list()?.nativeElement;
    if (list) list.value = this.current() ?? '';
  }

  private translateApplication(lang: string): void {
    this.texts.choose(lang);
    this.changeCaptchaLang(lang);
  }

  /** The captcha's frame takes its language from its address. */
  private changeCaptchaLang(lang: string): void {
    const frame = this.document.querySelector<HTMLIFrameElement>('[title="reCAPTCHA"]');
    if (!frame) return;
    const [from, to] = lang === 'en' ? ['hl=fr', 'hl=en-GB'] : ['hl=en-GB', 'hl=fr'];
    if (frame.src.includes(from)) frame.src = frame.src.replace(from, to);
  }
}
