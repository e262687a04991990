/*
 * Shows a notice, and once per browser storage a popup, according to the portability flags in the
 * member's rights. The rights come from the store, and each emission is examined again while the
 * component lives. The notice moves through timed steps held in one signal: placed without
 * "active", given "active" to slide in, stripped of it to slide out, then removed. One shared
 * timer drives these steps, so a new step cancels the one still waiting.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type OnInit,
  inject,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { UIService } from '@app/core/popup/ui-service';
import { SEND_PROOF_SLUG } from '@app/core/reference/app-constants';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { selectUserRight } from '@app/records/store/slices';

interface AlertNotice {
  classe: string[];
  title: string;
  message: string;
  btn: string;
}

const slideInDelay = 1000;
const slideOutTime = 400;
const popupShown = 'popupAniAuto';

/**
 * The text is HTML, so ">>" is written as entities. `leaflet` completes the file name: 'juin2021'
 * gives bulletininfo_salarie_portabilite_juin2021.pdf.
 */
const aniAutoMessage = (leaflet: string) =>
  '<strong class="popup-lead">Alerte Portabilité</strong> : vers un nouveau processus<br><br>' +
  'Pour continuer à bénéficier du maintien de vos garanties et remboursements santé, adressez-nous ' +
  'dès à présent via votre espace client, les justificatifs suivants &gt;&gt; ' +
  `<a href="/assets/pdf/bulletininfo_salarie_portabilite_${leaflet}.pdf"><u>cliquez ici</u></a>.`;

/** On the dashboard, tells a member whose cover has been extended which proofs keep it going. */
@Component({
  selector: 'quorvane-alert-msg',
  imports: [TranslatePipe],
  templateUrl: './alert-msg.html',
  styleUrl: './alert-msg.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AlertMsg implements OnInit {
  private readonly store = inject(Store);
  private readonly router = inject(Router);
  private readonly translate = inject(TranslateService);
  private readonly storage = inject(LocalStorageService);
  private readonly ui = inject(UIService);
  private readonly isSandrel = inject(PlatformService).isSandrel();
  private readonly destroyRef = inject(DestroyRef);
  private timer?: ReturnType<typeof setTimeout>;

  /** In the page while there is one; its class "active" has it slide in. */
  protected readonly alertMsgNew = signal<AlertNotice | null>(null);

  constructor() {
    // Reads the timer at destruction, so it cancels whichever step was scheduled last.
    this.destroyRef.onDestroy(() => clearTimeout(this.timer));
  }

  ngOnInit(): void {
    this.initPortability();
  }

  private initPortability(): void {
    this.store
      .select(selectUserRight)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(({ userRight }) => {
        // Rights that are absent or did not load successfully count as no portability, and nothing
        // is shown.
        const portability = userRight?.success ? userRight.data : null;
        if (portability?.isPortability) {
          this.displayAlertNew(
            'warning',
            this.translate.instant('employeeArea.portability.notification.portability.title'),
            this.translate.instant('employeeArea.portability.notification.portability.message'),
          );
        }
        // The two flags are independent: a member with both gets the notice and the popup. The
        // stored mark keeps the popup from returning on later emissions or visits.
        if (portability?.aniAuto && !this.storage.getData(popupShown)) {
          const message = aniAutoMessage(this.isSandrel ? 'sandrel_062021' : 'juin2021');
          this.ui.showAlertBis('Information', message, "J'ai compris");
          this.storage.saveData(popupShown, true);
        }
      });
  }

  /**
   * An empty `btn` gets the translated "view more" label.
   */
  displayAlertNew(kind: string, title: string, message: string, btn = ''): void {
    btn ||= this.translate.instant('employeeArea.dashboard.marketplace.viewMore');
    // The notice must first be in the page without "active"; the class added a second later then
    // has a state to animate from.
    this.alertMsgNew.set({ classe: [kind], title, message, btn });
    this.after(slideInDelay, () =>
      this.alertMsgNew.set({ classe: [kind, 'active'], title, message, btn }),
    );
  }

  protected routeAlertNew(): void {
    // The router writes an object in the commands as matrix parameters, giving
    // /mon-espace/mes-demandes;slug=…;secondSlug=INDEMNISATION_POLE_EMPLOI.
    const slug = { slug: SEND_PROOF_SLUG, secondSlug: 'INDEMNISATION_POLE_EMPLOI' };
    void this.router.navigate(['/mon-espace/mes-demandes', slug]);
    this.closeAlertNew();
  }

  protected closeAlertNew(): void {
    // With no notice the signal stays null. Closing within the first second also cancels the
    // pending slide-in, which would otherwise bring "active" back.
    this.alertMsgNew.update(
      (notice) =>
        notice && { ...notice, classe: notice.classe.filter((name) => name !== 'active') },
    );
    // Removal waits 400 ms so that the slide-out can be seen.
    this.after(slideOutTime, () => this.alertMsgNew.set(null));
  }

  /** A notice has one step ahead of it at a time. */
  private after(delay: number, step: () => void): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(step, delay);
  }
}
