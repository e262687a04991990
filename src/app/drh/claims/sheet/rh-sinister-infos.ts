/*
 * Arranges the general part of a claim's details into two columns for ClaimFacts: what the claim
 * is about, then its dates. They are computed again whenever the details change.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { SinisterDetails } from '../sinister-details';
import { ClaimFacts, type Fact } from './claim-facts';

/** What a claim is about and where it stands. */
@Component({
  selector: 'quorvane-rh-sinister-infos',
  imports: [ClaimFacts],
  template: `<quorvane-claim-facts class="card-body" [columns]="facts()" />`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhSinisterInfos {
  readonly sinisterDetails = input.required<SinisterDetails>();

  protected readonly facts = computed<Fact[][]>(() => {
    // The claim's date lies beside the general information, not in it, as it comes from the list's
    // record and not from the gateway's answer.
    const { generaleInformation: claim, sinisterDate } = this.sinisterDetails();
    // Type and state are marked "translate" because their values are keys of translations too; the
    // other values appear as they are.
    return [
      [
        ['drh.sinister.overview.entity', claim.sinisterEntity],
        ['drh.sinister.overview.refCompany', claim.company],
        ['drh.sinister.overview.sinisterType', claim.sinisterType, 'translate'],
        ['drh.sinister.overview.state', claim.sinisterStatus, 'translate'],
      ],
      [
        ['drh.sinister.userInfo.sinisterDate', sinisterDate],
        ['drh.sinister.overview.sinisterInvalidityDate', claim.sinisterInvalidityDate],
        ['drh.sinister.overview.sinisterDeclarationDate', claim.sinisterDeclarationDate],
        ['drh.sinister.overview.sinisterSupportedDate', claim.sinisterSupportedDate],
        ['drh.sinister.overview.sinisterClosingDate', claim.sinisterClosingDate],
      ],
    ];
  });
}
