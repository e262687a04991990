import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { currentAddress } from '@app/core/platform/current-address';
import { pathOf } from '@app/core/platform/path-of';
import { Frame } from '@app/frame/frame/frame';
import { FooterMembership } from '@app/membership/frame/footer-membership';
import { HeaderMembership } from '@app/membership/frame/header-membership';
import { Steps } from '@app/ui/steps/steps';

/** The first is the enrolment's own: there the exemption is asked for. */
const steps = [
  { label: 'dispense.stepTitle.contract', link: '/espace-adhesion/etape/ma-mutuelle' },
  { label: 'dispense.stepTitle.information', link: '/dispense/mes-informations' },
  { label: 'dispense.stepTitle.validation', link: '/dispense/validation' },
];

/** The frame of the exemption. The trail of steps shows around the steps alone. */
@Component({
  selector: 'quorvane-dispense-area',
  imports: [FooterMembership, Frame, HeaderMembership, Steps],
  template: `
    <quorvane-frame>
      <quorvane-header-membership header [isDispenseHeader]="true" />
      @if (step(); as step) {
        <quorvane-steps header class="page-width" [steps]="trail()" [current]="step" />
      }
      @if (step(); as step) {
        <quorvane-steps class="page-width" ahead [steps]="trail()" [current]="step" />
      }
      <quorvane-footer-membership [showMention]="false" />
    </quorvane-frame>
  `,
  styleUrl: './dispense-area.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DispenseArea {
  private readonly address = currentAddress();
  /** Number of the step on screen; 0 on the other pages. */
  protected readonly step = computed(
    () => steps.findIndex(({ link }) => link === pathOf(this.address())) + 1,
  );
  protected readonly trail = computed(() =>
    steps.map((step, index) => ({ ...step, isLocked: index >= this.step() })),
  );
}
