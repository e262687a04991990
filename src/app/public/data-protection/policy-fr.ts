/*
 * Joins the French policy template to the same inherited inputs and company details, so both
 * languages show the same values.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PolicyText } from './policy-text';
import { RetentionTable } from './retention-table';

@Component({
  selector: 'quorvane-policy-fr',
  imports: [RetentionTable],
  templateUrl: './policy-fr.html',
  styleUrl: '../legal-text.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PolicyFr extends PolicyText {}
