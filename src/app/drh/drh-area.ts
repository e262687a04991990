import { ChangeDetectionStrategy, Component } from '@angular/core';
import { Frame } from '@app/shell/frame/frame';
import { RhFooter } from './frame/rh-footer';
import { RhHeaderOnline } from './frame/rh-header-online';

/** The frame of the HR managers' space. */
@Component({
  selector: 'quorvane-drh-area',
  imports: [Frame, RhFooter, RhHeaderOnline],
  template: `
    <quorvane-frame>
      <quorvane-rh-header-online header />
      <quorvane-rh-footer />
    </quorvane-frame>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DrhArea {}
