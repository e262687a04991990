/*
 * Lists the establishments it is given as buttons and emits the one that is clicked, or shows a
 * line of text when the list is empty. HospitalField opens it in a dialog and takes the emitted
 * establishment as the choice.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Hospital } from '../request-service';

/** What a search found, to choose from in a dialog. */
@Component({
  selector: 'quorvane-hospital-list',
  imports: [TranslatePipe],
  template: `
    @for (hospital of hospitals(); track hospital.numeroFiness) {
      <button type="button" class="btn btn-link" (click)="closed.emit(hospital)">
        {{ hospital.numeroFiness }} - {{ hospital.nom }} - {{ hospital.codePostal }}
        {{ hospital.bureauDist }}
      </button>
    } @empty {
      <p>{{ 'Aucun résultat' | translate }}</p>
    }
  `,
  styles: `
    .btn-link {
      width: 100%;
      justify-content: start;
      text-align: left;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HospitalList {
  /**
   * The numbers must differ from one another, since the template tracks the entries by them.
   */
  readonly hospitals = input.required<Hospital[]>();
  readonly closed = output<Hospital>();
}
