/*
 * Shows the useful links in a page, followed by a help button. It leaves forExpatriates at its
 * default of false, so the sites for expatriates stay out.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { HelpButton } from '@app/frame/help-button/help-button';
import { Page } from '@app/ui/page/page';
import { UsefulLinks } from './useful-links';

@Component({
  selector: 'quorvane-link-offline',
  imports: [HelpButton, Page, UsefulLinks],
  template: `
    <quorvane-page heading="employeeArea.link.title">
      <quorvane-useful-links />
    </quorvane-page>
    <quorvane-cantoche-btn />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LinkOffline {}
