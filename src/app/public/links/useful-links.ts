/*
 * Turns the constant list of sites into cards with a heading, a text and a link. The list is
 * computed again when the input or the language changes.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { usefulSites } from './useful-sites';

/** Sites of others about public health insurance, social security and travel. */
@Component({
  selector: 'quorvane-useful-links',
  template: `
    @for (site of sites(); track site.address) {
      <section class="card card-body">
        <h2>{{ site.heading }}</h2>
        <p>{{ site.text }}</p>
        <a [href]="site.address" target="_blank" rel="noopener">{{ site.label }}</a>
      </section>
    }
  `,
  styleUrl: './useful-links.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UsefulLinks {
  readonly forExpatriates = input(false);

  private readonly lang = inject(TranslateService).currentLang;
  /**
   * The template tracks cards by address, so no two sites may share one.
   */
  protected readonly sites = computed(() =>
    usefulSites
      .filter((site) => this.forExpatriates() || !site.forExpatriates)
      .flatMap(({ address, fr, en }) => {
        // A site without English text gives undefined here, and the empty array below makes
        // flatMap drop it.
        const text = this.lang() === 'en' ? en : fr;
        return text ? [{ ...text, address, label: address.replace('https://', '') }] : [];
      }),
  );
}
