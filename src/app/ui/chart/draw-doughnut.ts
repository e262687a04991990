import { ArcElement, Chart, DoughnutController, type Plugin } from 'chart.js';
import type { DoughnutPoint } from './doughnut-chart';
import type { LabelPlace } from './place-labels';

Chart.register(ArcElement, DoughnutController);

interface Ring {
  points: DoughnutPoint[];
  /** Labels to join to their slices. */
  labels: LabelPlace[];
  radius: number;
  lineRadius: number;
  lineEnd: number;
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

/** A line from each slice to its label, which turns around the ring where the two stand apart. */
function joinLabels({ labels, radius, lineRadius, lineEnd }: Ring): Plugin<'doughnut'> {
  return {
    id: 'joinLabels',
    beforeDatasetsDraw({ ctx, canvas, width, height }) {
      // The figures stand in a list, as they always do in browsers without container queries.
      if (width < 700 || !CSS.supports('container-type', 'inline-size')) return;
      ctx.save();
      // Angles count from the top here, and from the right on a canvas.
      ctx.translate(width / 2, height / 2);
      ctx.rotate(-Math.PI / 2);
      ctx.strokeStyle = resolveColor(canvas, 'var(--field-line)');
      ctx.beginPath();
      for (const { angle, isLeft, y } of labels) {
        const fromTop = Math.acos(-y / lineRadius);
        const end = isLeft ? 2 * Math.PI - fromTop : fromTop;
        ctx.moveTo(radius * Math.cos(angle), radius * Math.sin(angle));
        ctx.arc(0, 0, lineRadius, angle, end, end < angle);
        ctx.lineTo(-y, isLeft ? -lineEnd : lineEnd);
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
