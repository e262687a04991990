import { ChangeDetectionStrategy, Component } from '@angular/core';

/** What the contract offers and to whom. Between the two stands what the host marks with `quote`. */
@Component({
  selector: 'quorvane-medelune-french',
  template: `
    <p>
      <strong>
        Vous avez quitté votre entreprise, ou vous cherchez un contrat de santé individuel&nbsp;?
        Medelune est fait pour vous.
      </strong>
    </p>
    <p>
      Medelune prend le relais dès le lendemain de votre départ, sans délai de carence ni
      questionnaire médical, et protège toute la famille.
    </p>
    <h3>Vos avantages&nbsp;:</h3>
    <ul>
      <li>plusieurs formules, à choisir selon vos besoins et votre budget&nbsp;;</li>
      <li>la gratuité à partir du troisième enfant&nbsp;;</li>
      <li>les dépassements d’honoraires pris en charge, selon la formule.</li>
    </ul>
    <ng-content select="[quote]" />
    <h3>Qui peut bénéficier de Medelune&nbsp;?</h3>
    <ul>
      <li>
        les salariés licenciés, à la fin du maintien de leur couverture collective ou s’ils y ont
        renoncé&nbsp;;
      </li>
      <li>les salariés qui ont démissionné&nbsp;;</li>
      <li>les enfants qui ne sont plus étudiants&nbsp;;</li>
      <li>les retraités.</li>
    </ul>
  `,
  styleUrl: './offer.scss',
  host: { lang: 'fr' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MedeluneFrench {}
