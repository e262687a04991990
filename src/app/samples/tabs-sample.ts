/*
 * Shows tabs of two kinds: some carry a value and switch what is on the page, others carry a link
 * to another page.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { type Tab, Tabs } from '@app/ui/tabs/tabs';

@Component({
  selector: 'quorvane-tabs-sample',
  imports: [Tabs],
  template: `
    <section class="card">
      <header class="card-head"><h2>Tabs</h2></header>
      <quorvane-tabs label="Mouvements" [tabs]="movements" [(current)]="movement" />
      <p class="card-body">{{ movement() }}</p>
      <quorvane-tabs label="Pages" [tabs]="pages" />
      <p class="card-body">Tabs of pages</p>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TabsSample {
  /**
   * Has to be the `value` of one of the tabs below. Choosing "Dispenses" writes 'exempt' here, and
   * the paragraph shows it.
   */
  protected readonly movement = signal('open');
  protected readonly movements: Tab[] = [
    { label: 'Adhésions en cours', value: 'open' },
    { label: 'Adhésions finalisées', value: 'finished' },
    { label: 'Dispenses', value: 'exempt' },
    { label: 'Radiations', value: 'left' },
  ];
  /**
   * These have links instead of values, so the template binds no `current`.
   */
  protected readonly pages: Tab[] = [
    { label: 'Samples', link: '/samples' },
    { label: 'Connexion', link: '/login' },
  ];
}
