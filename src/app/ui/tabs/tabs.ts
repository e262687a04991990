import { ChangeDetectionStrategy, Component, computed, inject, input, model } from '@angular/core';
import { Router, RouterLink, isActive } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';

export interface Tab {
  /** Translation key or text. */
  label: string;
  /** What `current` says of this tab, or the address that it opens. */
  value?: string;
  link?: string;
}

/**
 * Tabs over a table or a page; on a phone more than three become a list to choose from. Their host
 * shows what belongs to `current`. Tabs with a `link` open pages instead.
 *
 *     <quorvane-tabs label="Documents" [tabs]="tabs" [(current)]="tab" />
 */
@Component({
  selector: 'quorvane-tabs',
  imports: [RouterLink, TranslatePipe],
  templateUrl: './tabs.html',
  styleUrl: './tabs.scss',
  host: { '[class.many]': 'tabs().length > 3' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Tabs {
  readonly tabs = input.required<readonly Tab[]>();
  /** What the tabs choose, for screen readers. */
  readonly label = input.required<string>();
  readonly current = model('');

  private readonly router = inject(Router);
  private readonly pages = computed(() =>
    this.tabs().map(({ link }) => link && isActive(link, this.router, { paths: 'subset' })),
  );
  protected readonly currentTab = computed(() =>
    this.tabs().findIndex(({ value }, index) => {
      const page = this.pages()[index];
      return page ? page() : value === this.current();
    }),
  );

  protected choose({ value = '', link }: Tab): void {
    if (link) void this.router.navigateByUrl(link);
    else this.current.set(value);
  }
}
