import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Tells an HR manager how the employee will sign. */
@Component({
  selector: 'quorvane-signature-notice',
  imports: [TranslatePipe],
  template: `
    <div class="notice">
      <div>
        <p>
          {{
            'Ce numéro permet au salarié de recevoir le code de confirmation You Sign nécessaire pour signer le bulletin d‘adhésion en ligne.'
              | translate
          }}
        </p>
        <p>
          <strong>
            {{
              'Si vous réalisez la saisie des informations en l’absence du salarié, la signature éléctronique devra être faite par ce dernier dans son espace Adhésion.'
                | translate
            }}
          </strong>
        </p>
        <p>
          {{
            'Pour cela, vous devrez choisir l’option « Demander au salarié de finaliser l’adhésion en ligne ». Votre salarié recevra par email les informations de connexion à l’espace Adhésion dans lequel il pourra vérifier les données, déposer les pièces justificatives et signer électroniquement son adhésion.'
              | translate
          }}
        </p>
      </div>
    </div>
  `,
  styles: `
    .notice {
      margin-bottom: 20px;
    }

    p:last-child {
      margin-bottom: 0;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SignatureNotice {}
