/*
 * Builds the list of waiting matters, each with a label, a count and a route whose query narrows
 * or sorts the list it leads to. The counts and two of the conditions come from the host as
 * inputs, the third from the user's permissions, and the list follows the inputs as they change.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { DrhUserService } from '@app/records/company/drh-user-service';

/** What waits for the HR manager today, each with the way to it. */
@Component({
  selector: 'quorvane-point-interest',
  imports: [RouterLink, TranslatePipe],
  templateUrl: './point-interest.html',
  styleUrl: './point-interest.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PointInterest {
  readonly adhesionsEnCours = input(0);
  readonly dispensesEnCours = input(0);
  readonly prevsJustifs = input(0);
  readonly loadPrevoyance = input(false);
  readonly prevoyance = input(false);
  readonly isDispense = input(false);

  /**
   * A plain value read at construction, so points does not follow a later change of it.
   */
  protected readonly permissionIsPrevoyance = inject(DrhUserService).isPrevoyance();
  /**
   * Conditions decide which points exist, not the counts: a point with a count of 0 stays. With
   * prevoyance false and the other two conditions true there are three points; with prevoyance
   * true and no permission there are none.
   */
  protected readonly points = computed(() => [
    ...(this.prevoyance()
      ? []
      : [
          {
            label: 'Adhésion(s) en cours',
            count: this.adhesionsEnCours(),
            route: '/mon-espace-drh/frais',
            query: { status: 'En cours' },
          },
          ...(this.isDispense()
            ? [
                {
                  label: 'Dispense en cours',
                  count: this.dispensesEnCours(),
                  route: '/mon-espace-drh/frais/2',
                  query: { status: 'Dispense en cours' },
                },
              ]
            : []),
        ]),
    ...(this.permissionIsPrevoyance
      ? [
          {
            label: 'Prévoyance / Justificatifs manquants',
            count: this.prevsJustifs(),
            route: '/mon-espace-drh/prevoyance',
            query: { sort: 'justificatifEnAttente' },
          },
        ]
      : []),
  ]);
}
