import { ChangeDetectionStrategy, Component } from '@angular/core';
import { Page } from '@app/ui/page/page';
import { MedeluneContent } from './medelune-content';

/** The broker's contract for people who leave their company, or never had one through it. */
@Component({
  selector: 'quorvane-medelune',
  imports: [MedeluneContent, Page],
  template: `<quorvane-page heading="Medelune"><quorvane-medelune-content /></quorvane-page>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Medelune {}
