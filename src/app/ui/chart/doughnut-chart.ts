import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  computed,
  effect,
  input,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { numberFormat } from '@app/core/reference/numbers';
import { placeLabels } from './place-labels';

export interface DoughnutPoint {
  amount: number;
  /** A translation key. */
  label: string;
  /** Written with the tokens, such as `var(--brand)`. */
  color: string;
}

/** Distances from the ring's centre: its edge, where a line turns around it, where the line ends. */
const ring = { radius: 110, lineRadius: 118, lineEnd: 146 };
const room = { radius: ring.lineRadius, height: 280, labelHeight: 46 };

/**
 * A ring of slices with its figures in text: around the ring where there is room, else in a list beside it,
 * or under it on a phone. What the host writes inside the element stands in the middle of the ring.
 */
@Component({
  selector: 'quorvane-doughnut-chart',
  imports: [TranslatePipe],
  templateUrl: './doughnut-chart.html',
  styleUrl: './doughnut-chart.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DoughnutChart {
  readonly points = input.required<DoughnutPoint[]>();
  /** What the ring shows, for those who don't see it: a translated text. */
  readonly label = input.required<string>();
  /** Off where the host writes the figures itself. */
  readonly hasFigures = input(true);

  protected readonly height = room.height;
  protected readonly labelStart = ring.lineEnd + 8;
  private readonly canvas = viewChild.required<ElementRef<HTMLCanvasElement>>('canvas');
  private readonly places = computed(() =>
    placeLabels(
      this.points().map(({ amount }) => amount),
      room,
    ),
  );
  protected readonly figures = computed(() =>
    this.points().map((point, index) => ({
      ...point,
      ...this.places()[index],
      amount: numberFormat(point.amount),
    })),
  );

  constructor() {
    effect((onCleanup) => {
      const points = this.points();
      const labels = this.hasFigures() ? this.places() : [];
      let chart: { destroy(): void } | undefined;
      let isOver = false;

      // By then the spinner over the page has left, and the ring is seen to grow.
      const timer = setTimeout(async () => {
        const { drawDoughnut } = await import('./draw-doughnut');
        if (isOver) return;
        chart = drawDoughnut(this.canvas().nativeElement, { ...ring, points, labels });
      }, 500);

      onCleanup(() => {
        isOver = true;
        clearTimeout(timer);
        chart?.destroy();
      });
    });
  }
}
