/*
 * Prepares the glossary for its template. Brand, edition and settings are read once at creation
 * and handed to `glossaryEntries` with a translation lookup; the language alone is followed
 * afterwards, through signals.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT, benefitsPortal } from '@app/core/configuration/environment';
import { SETTINGS } from '@app/core/configuration/settings';
import { PlatformService } from '@app/core/platform/platform-service';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { Page } from '@app/ui/page/page';
import { type GlossaryPart, glossaryEntries } from './glossary-entries';

/** The words of French group health and pension cover. */
@Component({
  selector: 'quorvane-rh-lexique',
  imports: [Page],
  templateUrl: './rh-lexique.html',
  styleUrl: './rh-lexique.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhLexique {
  private readonly translate = inject(TranslateService);
  private readonly environment = inject(ENVIRONMENT);
  private readonly help = inject(SETTINGS).hrHelp;
  private readonly isMainBrand = inject(PlatformService).isQuorvane();
  /**
   * False as well when there is no current hierarchy. A hierarchy chosen later doesn't change the
   * entries of a component that already exists.
   */
  private readonly isBenefits = !!inject(DrhHierarchyService).getCurrentHierarchy()?.isBenefits;

  protected readonly lang = computed(
    () => this.translate.currentLang() ?? this.environment.defaultLang,
  );
  protected readonly entries = computed(() => {
    // The value isn't used here: reading the signal makes this computed depend on the language, so
    // the entries are built anew with the new texts when it changes.
    this.lang();
    return glossaryEntries(
      {
        brand: this.isMainBrand ? 'Quorvane' : 'Sandrel',
        isMainBrand: this.isMainBrand,
        isBenefits: this.isBenefits,
        benefitsUrl: benefitsPortal(this.environment),
        help: this.help,
      },
      (key) => this.translate.instant(`drh.glossary.${key}`) as string,
    );
  });

  /**
   * A type predicate, so that the template can treat a part as a string in one branch and as an
   * object in the other.
   */
  protected isText(part: GlossaryPart): part is string {
    return typeof part === 'string';
  }
}
