import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';

/** Tells an HR manager how the enrolment goes on. */
@Component({
  selector: 'quorvane-invitation-sent',
  imports: [RouterLink, TranslatePipe],
  templateUrl: './invitation-sent.html',
  styles: `
    .btn-row {
      flex-direction: column;
      align-items: start;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InvitationSent {}
