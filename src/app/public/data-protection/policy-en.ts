/*
 * Joins the English policy template to the inputs and company details inherited from PolicyText;
 * the class adds nothing of its own.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PolicyText } from './policy-text';
import { RetentionTable } from './retention-table';

@Component({
  selector: 'quorvane-policy-en',
  imports: [RetentionTable],
  templateUrl: './policy-en.html',
  styleUrl: '../legal-text.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PolicyEn extends PolicyText {}
