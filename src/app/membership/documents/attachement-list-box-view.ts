import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ScreenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { ListState } from '@app/ui/list-state/list-state';
import type { SupportingDocumentEntry } from './supporting-documents';

/** Beside a step: the documents that the enrolment will ask for at its end. */
@Component({
  selector: 'quorvane-attachement-list-box-view',
  imports: [ListState, TranslatePipe],
  templateUrl: './attachement-list-box-view.html',
  styleUrl: './attachement-list-box-view.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AttachementListBoxView {
  readonly attachmentList = input<readonly SupportingDocumentEntry[]>([]);
  readonly loadingAttachmentList = input(false);
  /** Lets people ask again for a list that could not be had. */
  readonly load = input<ScreenLoad<unknown>>();

  protected readonly intro = inject(PlatformService).isDrhPlatform()
    ? "Voici les documents à fournir à la fin de son parcours d'adhésion"
    : 'membership.attachementListBox.intro';
}
