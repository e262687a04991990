import { ArcElement, Chart, DoughnutController, type Plugin } from 'chart.js';
import type { DoughnutPoint } from './doughnut-chart';
import type { LabelPlace } from './place-labels';

Chart.register(ArcElement, DoughnutController);

interface Ring {
  points: DoughnutPoint[];
  radius: number;
  /** Labels to join to their slices, and how far from the ring they begin. */
  labels: LabelPlace[];
  labelDistance: number;
}

/** Draws the ring in the middle of the canvas, which follows the size of the element around it. */
export function drawDoughnut(canvas: HTMLCanvasElement, ring: Ring): Chart {
  const { points, radius } = ring;
  const calm = matchMedia('(prefers-reduced-motion: reduce)').matches;
  return new Chart(canvas, {
    type: 'doughnut',
    data: {
      datasets: [
        {
          data: points.map(({ amount }) => amount),
          backgroundColor: points.map(({ color }) => resolveColor(canvas, color)),
          borderColor: resolveColor(canvas, 'var(--surface)'),
        },
      ],
    },
    options: {
      radius,
      cutout: '70%',
      maintainAspectRatio: false,
      events: [],
      animation: calm ? false : { duration: 200 },
    },
    plugins: [joinLabels(ring)],
  });
}

/** A line from the edge of each slice to the place of its label. */
function joinLabels({ labels, radius, labelDistance }: Ring): Plugin<'doughnut'> {
  return {
    id: 'joinLabels',
    // Under the ring, which hides what a line that has far to go might cross.
    beforeDatasetsDraw({ ctx, canvas, width, height }) {
      if (!matchMedia('(min-width: 768px)').matches) return;
      ctx.save();
      ctx.translate(width / 2, height / 2);
      ctx.strokeStyle = resolveColor(canvas, 'var(--field-line)');
      ctx.beginPath();
      for (const { angle, isLeft, y } of labels) {
        const side = isLeft ? -1 : 1;
        ctx.moveTo(radius * Math.sin(angle), -radius * Math.cos(angle));
        ctx.lineTo(side * (radius + labelDistance / 2), y);
        ctx.lineTo(side * (radius + labelDistance), y);
      }
      ctx.stroke();
      ctx.restore();
    },
  };
}

/** A canvas knows no custom properties: the browser has to work them out. */
function resolveColor(canvas: HTMLCanvasElement, color: string): string {
  canvas.style.color = color;
  return getComputedStyle(canvas).color;
}
