/*
 * Gives the template the questions in the member's language and the means to follow their answers.
 * Most targets are turned into a path by `routes`; the booklet has none and is opened through
 * getWelcomeDoc. Whether links are offered, and whether they open a new tab, is settled at
 * creation from the platform.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { EDIT_PROFILE_SLUG } from '@app/core/reference/app-constants';
import { FoldingBlock } from '@app/ui/folding-block/folding-block';
import { Question } from '@app/ui/question/question';
import { EmployeeAreaService } from '../../documents/employee-area-service';
import type { FaqTarget } from './international-faq';
import { internationalFaqEn } from './international-faq-en';
import { internationalFaqFr } from './international-faq-fr';

const requests = '/mon-espace/mes-demandes';

/** The questions of members abroad, with answers about what their edition of the space offers. */
@Component({
  selector: 'quorvane-faq-benefits',
  imports: [FoldingBlock, Question, RouterLink],
  templateUrl: './faq-benefits.html',
  styleUrl: './faq-benefits.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FaqBenefits {
  private readonly platform = inject(PlatformService);
  private readonly employeeArea = inject(EmployeeAreaService);
  private readonly translate = inject(TranslateService);

  /**
   * Only 'en' gives the English questions; any other language, or none set yet, gives the French
   * ones.
   */
  protected readonly topics = computed(() =>
    this.translate.getCurrentLang() === 'en' ? internationalFaqEn : internationalFaqFr,
  );

  /** HR managers read what their employees read, but the links lead into the member's own space. */
  protected readonly hasLinks = !this.platform.isDrhPlatform();
  /**
   * Undefined means no target, so in the mobile app a link stays in the same view.
   */
  protected readonly newTab = this.platform.isAppMobile() ? undefined : '_blank';
  /**
   * The type keeps the table complete: a target added to FaqTarget does not compile until it has a
   * path here. The slugs must match those that the requests page understands.
   */
  protected readonly routes: Record<Exclude<FaqTarget, 'booklet'>, string> = {
    certificate: `${requests}/demander-une-attestation-de-couverture`,
    refund: `${requests}/demander-un-remboursement`,
    change: `${requests}/${EDIT_PROFILE_SLUG}`,
    requests,
    documents: '/mon-espace/mes-documents',
    contact: '/mon-espace/contact',
  };

  protected getWelcomeDoc(): void {
    void this.employeeArea.getWelcomeDoc();
  }
}
