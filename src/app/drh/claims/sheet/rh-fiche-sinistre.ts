/*
 * Shows one claim: its personal facts, built here, and whether documents can still be sent for it.
 * Both follow the signals of claimLoad, so they change by themselves when the address leads to
 * another claim or its details arrive.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { OtherCompany } from '@app/frame/other-company/other-company';
import { ListState } from '@app/ui/list-state/list-state';
import { Page } from '@app/ui/page/page';
import { isClosed } from '../sinister-record';
import { ClaimFacts, type Fact } from './claim-facts';
import { claimLoad } from './claim-load';
import { RhSinisterInfos } from './rh-sinister-infos';

/** `/mon-espace-drh/prevoyance/fiche-sinistre/…`: one claim, which the address holds. */
@Component({
  selector: 'quorvane-rh-fiche-sinistre',
  imports: [ClaimFacts, ListState, OtherCompany, Page, RhSinisterInfos, RouterLink, TranslatePipe],
  templateUrl: './rh-fiche-sinistre.html',
  styleUrls: ['./claim-page.scss', './rh-fiche-sinistre.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RhFicheSinistre {
  /**
   * May be missing: claimLoad then asks with an empty record and leaves the refusal to the back
   * office.
   */
  readonly sinisterHash = input<string>();

  protected readonly load = claimLoad(this.sinisterHash);
  protected readonly details = this.load.answer;
  /** Nothing more is awaited for a claim that is closed. */
  protected readonly canSend = computed(() => {
    const record = this.load.record();
    // No record means an address that can't be read, so there is nothing to send documents for.
    return !!record && !isClosed(record);
  });
  /**
   * Each inner array becomes one column of ClaimFacts, which tracks facts by label, so a label
   * should occur once in its column. No fact here is marked "translate": the values appear as they
   * stand, "-" included.
   */
  protected readonly personalFacts = computed<Fact[][]>(() => {
    const person = this.details()?.additionnalInformation;
    // Without details there are no columns at all, rather than labels with nothing beside them.
    if (!person) return [];
    return [
      [
        ['drh.sinister.userInfo.insee', person.insee],
        ['drh.sinister.userInfo.teletransmission', person.teletransmission],
        ['drh.sinister.userInfo.birthdate', person.birthdate],
        ['drh.sinister.userInfo.treatmentRef', person.treatmentRef],
        ['drh.sinister.userInfo.dailyIndemnityAmountSS', person.dailyIndemnityAmountSS],
        ['drh.sinister.userInfo.dailyIndemnityAmountCompany', person.dailyIndemnityAmountCompany],
      ],
      [
        ['drh.sinister.userInfo.expertDate', person.expertDate],
        ['drh.sinister.userInfo.expertSituation', person.expertSituation],
        ['drh.sinister.userInfo.suspentionDate', person.suspentionDate],
        ['drh.sinister.userInfo.recoveryIndemnityDate', person.recoveryIndemnityDate],
      ],
    ];
  });
}
