import { Component, ElementRef, Input, OnChanges, OnDestroy, ViewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import {
  CategoryScale,
  Chart,
  ChartOptions,
  Legend,
  LinearScale,
  LineController,
  LineElement,
  PointElement,
  Tooltip,
} from 'chart.js';
import { floatToMoneyText } from '@app/core/util/data-converter';

Chart.register(
  CategoryScale,
  Legend,
  LinearScale,
  LineController,
  LineElement,
  PointElement,
  Tooltip,
);

export interface Series {
  label: string;
  color: string;
  /** An amount for each of the chart's labels. */
  data: number[];
}

/** With more points than this, they would hide their line. */
const MOST_POINTS = 45;

const OPTIONS: ChartOptions<'line'> = {
  animation: false,
  maintainAspectRatio: false,
  // A finger can't hit a point, so a tap anywhere shows the amounts at that label.
  interaction: { mode: 'index', intersect: false },
  scales: { x: { grid: { display: false }, ticks: { maxRotation: 0, autoSkipPadding: 16 } } },
  plugins: {
    legend: { labels: { usePointStyle: true, boxHeight: 8 } },
    tooltip: {
      callbacks: {
        label: ({ dataset, parsed }) => `${dataset.label}: ${floatToMoneyText(parsed.y)}`,
      },
    },
  },
};

/** Amounts as lines, with a legend. */
@Component({
  selector: 'line-chart',
  imports: [TranslatePipe],
  template: `<canvas #canvas role="img" [attr.aria-label]="label | translate"></canvas>`,
  styles: `
    :host {
      display: block;
      position: relative;
      height: min(420px, 65vh);
      margin: 8px 12px 12px 8px;
    }
  `,
})
export class LineChart implements OnChanges, OnDestroy {
  private chart?: Chart;
  /** What the chart shows, for a screen reader. */
  @Input({ required: true }) label!: string;
  /** The texts along the horizontal axis. */
  @Input({ required: true }) labels!: string[];
  @Input({ required: true }) series!: Series[];
  @ViewChild('canvas', { static: true }) protected canvas!: ElementRef<HTMLCanvasElement>;

  ngOnChanges(): void {
    const { labels } = this;
    const datasets = this.series.map(({ label, color, data }) => ({
      label,
      data,
      borderWidth: 2,
      borderColor: color,
      backgroundColor: color,
      pointRadius: labels.length > MOST_POINTS ? 0 : 3,
      pointBorderWidth: 1,
      pointBorderColor: '#fff',
      pointHoverBackgroundColor: '#fff',
      pointHoverBorderColor: color,
    }));
    this.chart?.destroy();
    this.chart = new Chart(this.canvas.nativeElement, {
      type: 'line',
      data: { labels, datasets },
      options: OPTIONS,
    });
  }

  ngOnDestroy(): void {
    this.chart?.destroy();
  }
}
