/*
 * Chooses the page of an offer by its slug. The cases have to match the ids in the catalogue of
 * `OffersService`: a new offer there needs a case and an import here. There is no default, so an
 * unknown slug shows nothing.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { AssuranceAnimaux } from './assurance-animaux';
import { Audika } from './audika';
import { Emprunteur } from './emprunteur';
import { Medelune } from './medelune';
import { Optic } from './optic';

/** The page of one offer; the list links to some of them only. */
@Component({
  selector: 'quorvane-offer-detail',
  imports: [AssuranceAnimaux, Audika, Emprunteur, Medelune, Optic],
  template: `
    @switch (slug()) {
      @case ('medelune') {
        <quorvane-medelune />
      }
      @case ('optic') {
        <quorvane-optic />
      }
      @case ('audika') {
        <quorvane-audika />
      }
      @case ('assurance-animaux') {
        <quorvane-assurance-animaux />
      }
      @case ('assurance-emprunteur') {
        <quorvane-emprunteur />
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OfferDetail {
  /**
   * Compared exactly, so "Optic" would not find the case "optic".
   */
  readonly slug = input.required<string>();
}
