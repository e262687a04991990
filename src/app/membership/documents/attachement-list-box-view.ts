import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import type { SupportingDocumentEntry } from './supporting-documents';

/** Beside a step: the documents that the enrolment will ask for at its end. */
@Component({
  selector: 'quorvane-attachement-list-box-view',
  imports: [TranslatePipe],
  templateUrl: './attachement-list-box-view.html',
  styleUrl: './attachement-list-box-view.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AttachementListBoxView {
  readonly attachmentList = input<readonly SupportingDocumentEntry[]>([]);
  readonly loadingAttachmentList = input(false);

  protected readonly intro = inject(PlatformService).isDrhPlatform()
    ? "Voici les documents à fournir à la fin de son parcours d'adhésion"
    : 'membership.attachementListBox.intro';
}
