/*
 * Draws a small card with a badge, a title and an optional subtitle. One shared template holds the
 * content, and scrollId decides whether it is wrapped in a button that scrolls or in a plain div.
 * The color input picks a pair from the color table, which other components may import too.
 */
import { DOCUMENT, NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';

export type StatisticCardColor = 'blue' | 'gray' | 'green' | 'orange' | 'pink' | 'purple' | 'red' | 'yellow';

/** Background, then what stands on it. */
export const statisticCardColors: Readonly<Record<StatisticCardColor, readonly [string, string]>> = {
  green: ['#dbf1db', '#245c24'],
  orange: ['#b44d12', '#ffffff'],
  purple: ['#f2edfb', '#36377f'],
  blue: ['#e1f1fb', '#0c4a6e'],
  yellow: ['#f7d070', '#513c06'],
  pink: ['#bc347d', '#ffffff'],
  red: ['#ba2525', '#ffffff'],
  gray: ['#e4eaf1', '#486581'],
};

/** A figure with its icon, or with a number of days. It leads to the part of the page that it counts. */
@Component({
  selector: 'screening-view-statistic-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet],
  template: `
    @if (scrollId()) {
      <button type="button" (click)="scroll()"><ng-container [ngTemplateOutlet]="content" /></button>
    } @else {
      <div><ng-container [ngTemplateOutlet]="content" /></div>
    }
    <ng-template #content>
      @if (isNumber()) {
        <b aria-hidden="true" [style.background]="colors()[0]" [style.color]="colors()[1]">{{ icon() }}</b>
      } @else {
        <i aria-hidden="true" [class]="icon()" [style.background]="colors()[0]" [style.color]="colors()[1]"></i>
      }
      <span>
        <strong>{{ title() }}</strong>
        @if (subtitle() !== '') {
          <span>{{ subtitle() }}</span>
        }
      </span>
    </ng-template>
  `,
  styleUrl: './screening-view-statistic-card.component.css',
})
export class ScreeningViewStatisticCardComponent {
  /**
   * The type decides the drawing: a number is written out as text, while a string becomes the CSS
   * class of an icon element.
   */
  readonly icon = input.required<number | string>();
  readonly title = input('');
  /**
   * Compared with '' in the template, so a subtitle of 0 is still shown.
   */
  readonly subtitle = input<number | string>('');
  readonly color = input<StatisticCardColor>('green');
  readonly scrollId = input('');

  private readonly document = inject(DOCUMENT);
  protected readonly isNumber = computed(() => typeof this.icon() === 'number');
  protected readonly colors = computed(() => statisticCardColors[this.color()]);

  /**
   * Reached only through the button, so scrollId is not empty here. When no element has that id,
   * the click does nothing.
   */
  protected scroll(): void {
    this.document.getElementById(this.scrollId())?.scrollIntoView({ behavior: 'smooth', block: 'start' });
  }
}
