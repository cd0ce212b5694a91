/*
 * Draws a pie on a canvas and lists the labels below it, with both taking their colours from
 * colorAt by index, so that slice and label match. Each change of an input replaces the whole
 * chart, and the last one is destroyed with the component.
 */
import { Component, ElementRef, Input, OnChanges, OnDestroy, ViewChild } from '@angular/core';
import { ArcElement, Chart, PieController, Tooltip } from 'chart.js';

// Chart.js finds chart types and elements by registration; without these, creating a chart of type
// 'pie' throws.
Chart.register(ArcElement, PieController, Tooltip);

const COLORS = ['#0f6e6e', '#e09a2b', '#1f5fbf', '#b3305c', '#5fb37c', '#7b2fa5', '#5d6672'];

/** Amounts as the slices of a pie. Its legend is text, so that a screen reader finds it. */
@Component({
  selector: 'pie-chart',
  template: `
    <div><canvas #canvas aria-hidden="true"></canvas></div>
    <ul>
      @for (label of labels; track $index) {
        <li [style.--color]="colorAt($index)">{{ label }}</li>
      }
    </ul>
  `,
  styles: `
    div {
      position: relative;
      height: 240px;
      margin: 16px;
    }
    ul {
      display: grid;
      gap: 8px;
      margin: 16px;
      padding: 0;
      list-style: none;
    }
    li {
      font-variant-numeric: tabular-nums;
      overflow-wrap: anywhere;
    }
    li::before {
      content: '';
      display: inline-block;
      width: 12px;
      height: 12px;
      margin-inline-end: 8px;
      border-radius: 50%;
      background: var(--color);
    }
  `,
})
export class PieChart implements OnChanges, OnDestroy {
  private chart?: Chart;
  @Input({ required: true }) labels!: string[];
  /** An amount for each label. */
  @Input({ required: true }) data!: number[];
  /**
   * Static, because ngOnChanges first runs before the view is checked and already needs the
   * canvas.
   */
  @ViewChild('canvas', { static: true }) protected canvas!: ElementRef<HTMLCanvasElement>;

  ngOnChanges(): void {
    const { labels, data } = this;
    const backgroundColor = data.map((_, index) => this.colorAt(index));
    // Chart.js refuses a canvas that another live chart still uses, so the old one has to go
    // first.
    this.chart?.destroy();
    this.chart = new Chart(this.canvas.nativeElement, {
      type: 'pie',
      data: { labels, datasets: [{ data, backgroundColor }] },
      // Another chart may have registered the legend for all.
      options: {
        animation: false,
        maintainAspectRatio: false,
        plugins: { legend: { display: false } },
      },
    });
  }

  ngOnDestroy(): void {
    this.chart?.destroy();
  }

  protected colorAt(index: number): string {
    // The colours repeat after the seventh: index 7 gives 7 % 7 = 0, the first colour again.
    return COLORS[index % COLORS.length];
  }
}
