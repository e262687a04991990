import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Frame } from '@app/frame/frame/frame';
import { DrhService } from '@app/records/company/drh-service';
import { RhFooter } from './frame/rh-footer';
import { RhHeaderOnline } from './frame/rh-header-online';

/**
 * The frame of the HR managers' space. All of it is drawn anew when people stay on their page after a change
 * of company: whatever they do next is about the new one.
 */
@Component({
  selector: 'quorvane-drh-area',
  imports: [Frame, RhFooter, RhHeaderOnline],
  template: `
    @for (frame of [{ change: outdatedPages() }]; track frame.change) {
      <quorvane-frame>
        <quorvane-rh-header-online header />
        <quorvane-rh-footer />
      </quorvane-frame>
    }
  `,
  styles: ':host { --title-size: 24px; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DrhArea {
  protected readonly outdatedPages = inject(DrhService).outdatedPages;
}
