/*
 * Lays out the menu of the phone's home and hands on the data it gets from there. The item
 * components are given display: contents, so the rows inside them count as direct children of the
 * grid in Rows and get its hairlines. An item that draws nothing therefore leaves no gap.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { PlatformService } from '@app/core/platform/platform-service';
import { ActuItem } from './actu-item';
import { CtpItem } from './ctp-item';
import type { HomeData } from './home-data';
import { LivretItem } from './livret-item';
import { NetworkItem } from './network-item';
import { Row } from './row';
import { Rows } from './rows';

/** The lines under the quick access. Each knows by itself whether it is for this member. */
@Component({
  selector: 'quorvane-app-dashboard-menu',
  imports: [ActuItem, CtpItem, LivretItem, NetworkItem, Row, Rows],
  templateUrl: './dashboard-menu.html',
  styles: `
    quorvane-rows > :not([quorvaneRow]) {
      display: contents;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DashboardMenu {
  /**
   * An object of signals: its values can change without the object being replaced.
   */
  readonly contextChild = input.required<HomeData>();

  private readonly platform = inject(PlatformService);
  protected readonly teleconsultation = inject(SETTINGS).partners.teleconsultation;

  protected open(address: string): void {
    this.platform.openUrlInExternalBrowser(address, true);
  }
}
