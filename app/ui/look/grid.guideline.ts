/*
 * Shows the grid classes and the viewport directives at work. The first section draws a cell for
 * each span in rows, with the class name as its text. The second repeats one card four times with
 * spans of 24, 12, 8 and 6, so one, two, three or four fit in a row as the page gets wider; below
 * it are texts that depend on the width.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { BorderSeparatorDirective } from '../services/viewport/border-separator.directive';
import { FooterDirective } from '../services/viewport/footer.directive';
import { MediaMaxDirective } from '../services/viewport/media-max.directive';
import { MediaMinDirective } from '../services/viewport/media-min.directive';
import { MediaMobileDirective } from '../services/viewport/media-mobile.directive';

@Component({
  selector: 'guideline-grid',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BorderSeparatorDirective, FooterDirective, MediaMaxDirective, MediaMinDirective, MediaMobileDirective],
  template: `
    <section>
      <h2>Twenty-four columns</h2>
      <p>What has no class of its own takes the whole row. Fields in a "grid-form" leave the room between them to it.</p>
      <div class="grid">
        @for (spans of rows; track spans) {
          @for (span of spans; track $index) {
            <code [class]="'g-col-' + span">g-col-{{ span }}</code>
          }
        }
      </div>
    </section>
    <section>
      <h2>By the width of the page</h2>
      <div class="grid">
        @for (card of [1, 2, 3, 4]; track card) {
          <code class="g-col-24 g-col-md-12 g-col-lg-8 g-col-xl-6">g-col-24 g-col-md-12 g-col-lg-8 g-col-xl-6</code>
        }
      </div>
      <p *mediaMobile>Only phones show this.</p>
      <p *mediaMax="'lg'">Below "lg".</p>
      <p *mediaMin="'lg'">From "lg" on.</p>
      <p borderSeparator>On phones there is a line below this.</p>
      <footer footer>The row of actions at the end of a block.</footer>
    </section>
  `,
  styles: `
    code {
      padding: var(--space-2);
      border-radius: var(--radius-sm);
      background: var(--brand-tint);
      color: var(--brand-ink);
      text-align: center;
    }
  `,
})
export default class GridGuideline {
  /**
   * Each inner list adds up to 24 and so fills exactly one row, as 18 + 6 does. Spans repeat
   * within a list, which is why the template tracks them by index and not by value.
   */
  protected readonly rows = [[24], [12, 12], [8, 8, 8], [6, 6, 6, 6], [4, 4, 4, 4, 4, 4], [3, 21], [18, 6]];
}
