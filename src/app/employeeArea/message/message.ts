import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  effect,
  inject,
  input,
  signal,
} from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { Router, RouterLink, type RouterStateSnapshot } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { skip } from 'rxjs';
import { answerWithin } from '@app/core/http/answer-within';
import { type ScreenLoad, screenLoad } from '@app/core/load/screen-load';
import { PhoneBridge } from '@app/core/platform/phone-bridge';
import { PlatformService } from '@app/core/platform/platform-service';
import { UIService } from '@app/core/popup/ui-service';
import { selectIsPortability } from '@app/records/store/slices';
import { ListState } from '@app/ui/list-state/list-state';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { Page } from '@app/ui/page/page';
import { AskCharge } from './ask-charge/ask-charge';
import { AskQuestion } from './ask-question/ask-question';
import { AskRefund } from './ask-refund/ask-refund';
import { CancelContract } from './cancel-contract/cancel-contract';
import { CoverageCertificate } from './coverage-certificate/coverage-certificate';
import { EditProfile } from './edit-profile/edit-profile';
import {
  type RequestAddress,
  categoryOf,
  detourOf,
  requestsAddress,
  typeOf,
} from './request-address';
import { getCategoryList } from './request-lists';
import { RequestService } from './request-service';
import { SendProof } from './send-proof/send-proof';
import { SendQuote } from './send-quote/send-quote';
import { Success } from './success';

/** For what a form can do without, in milliseconds. */
const longestWait = 5000;

/**
 * What members can ask for, and the form that the address names. Each form sends itself; the confirmation then
 * stands in its place until another address asks for a new one.
 */
@Component({
  selector: 'quorvane-message',
  imports: [
    AskCharge,
    AskQuestion,
    AskRefund,
    CancelContract,
    CoverageCertificate,
    EditProfile,
    ListState,
    Page,
    RouterLink,
    SendProof,
    SendQuote,
    Success,
    TranslatePipe,
  ],
  templateUrl: './message.html',
  styleUrl: './message.scss',
  host: { tabindex: '-1' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Message {
  /** They come from the address, as `RequestAddress` says. */
  readonly slug = input<string>();
  readonly secondSlug = input<string>();
  readonly proofType = input<string>();
  readonly teletransmission = input<string>();
  readonly firstname = input<string>();

  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);
  private readonly requests = inject(RequestService);
  private readonly isPortability = inject(Store).selectSignal(selectIsPortability);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly isBenefits = inject(PlatformService).isBenefits();
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();

  private readonly address = computed((): RequestAddress => ({
    slug: this.slug(),
    secondSlug: this.secondSlug(),
    proofType: this.proofType(),
    teletransmission: this.teletransmission(),
    firstname: this.firstname(),
  }));
  private readonly detour = computed(() =>
    detourOf(this.address(), {
      isBenefits: this.isBenefits,
      isPortability: this.isPortability(),
    }),
  );
  protected readonly requestsAddress = requestsAddress;
  protected readonly category = computed(() =>
    this.detour() ? undefined : categoryOf(this.slug()),
  );
  protected readonly type = computed(() => typeOf(this.address()));
  protected readonly heading = computed(() => {
    const name = this.category() === 'resiliation' ? 'cancelcontract' : this.category();
    return name === 'sendproof' && this.isPortability()
      ? 'employeeArea.portability.notification.portability.reviewBlock'
      : `employeeArea.message.${name}.title`;
  });
  private readonly sentAddress = signal<RequestAddress | undefined>(undefined);
  protected readonly isSent = computed(() => this.sentAddress() === this.address());
  protected readonly categories = computed(() =>
    getCategoryList(this.isPortability(), this.isBenefits),
  );
  /**
   * Whether the employer's HR department handles changes of contract and beneficiaries. Their form waits for it, not
   * to go while somebody fills it in. After a failure or 5 seconds the form is there, and nobody need hear of it; the
   * next time that it opens, it asks again.
   */
  protected readonly beneficiaryRegimeDrhManagement: ScreenLoad<boolean> = screenLoad(
    () => this.category() === 'editprofile',
    () => answerWithin(longestWait, this.requests.getSettingsBeneficiaryRegime()),
    { spinner: false, quiet: true, atHand: () => this.beneficiaryRegimeDrhManagement.answer() },
  );

  constructor() {
    const router = inject(Router);
    const phone = inject(PhoneBridge);
    effect(() => {
      const detour = this.detour();
      if (detour) void router.navigateByUrl(detour, { replaceUrl: true });
    });
    effect(() => {
      this.address();
      phone
        .askForStorage()
        .catch((error) => console.error('Erreur lors du checkPermissions :', error));
    });
    this.followWithFocus();
    askBeforeUnload(() => this.hasUnsentForm());
  }

  /** Whether nothing would be lost. Another address of the same form leaves it as it is. */
  canDeactivate({ url }: Pick<RouterStateSnapshot, 'url'>): boolean {
    return !this.hasUnsentForm() || url.startsWith(`${requestsAddress}/${this.slug()}`);
  }

  private hasUnsentForm(): boolean {
    // Groups count as well: what was typed into one may have left the screen.
    const changed = this.host.querySelectorAll<HTMLInputElement>('.ng-dirty');
    return [...changed].some((place) => !place.querySelector('.ng-dirty') && place.value !== '');
  }

  protected confirm(): void {
    this.sentAddress.set(this.address());
  }

  /** The link that led to a form, or back, is gone with what it stood in. */
  private followWithFocus(): void {
    const injector = inject(Injector);
    const focus = () => (this.host.querySelector('h2') ?? this.host).focus({ preventScroll: true });
    toObservable(this.category)
      .pipe(skip(1), takeUntilDestroyed())
      .subscribe(() => afterNextRender({ read: focus }, { injector }));
  }

  protected explainTermination(): void {
    const text = (name: string): string =>
      this.translate.instant(`employeeArea.message.cancelcontract.benefits.popup.${name}`);
    this.ui.showAlertBis(text('title'), text('message'), text('btn'));
  }

  protected isAskedOfEmployer(id: string): boolean {
    return this.isBenefits && id === 'resiliation';
  }
}
