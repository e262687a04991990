import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { FormSent } from '@app/ui/form-sent/form-sent';

/** Says in place of a request's form that it has arrived, and leads to the next one. */
@Component({
  selector: 'quorvane-rh-form-success',
  imports: [FormSent, RouterLink, TranslatePipe],
  template: `
    <quorvane-form-sent text="Votre demande a été correctement effectuée.">
      <a class="btn btn-secondary" [routerLink]="page()">
        {{ 'Effectuer une nouvelle requête' | translate }}
      </a>
    </quorvane-form-sent>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhFormSuccess {
  /** Address of the request page, with nobody looked up. */
  readonly page = input.required<string>();
}
