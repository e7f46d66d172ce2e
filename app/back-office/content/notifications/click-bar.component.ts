/*
 * Compares how often a notice's button was pressed with how often the notice was hidden, as two
 * counts above a bar. The counts come from the record, and the filled part of the bar is the share
 * of presses in the sum of both. All of it is computed, so it follows a change of the item.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { ContentRecord } from '../api/content-type';

/** How many have pressed the button of a notice, beside those who have hidden it. */
@Component({
  selector: 'click-bar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <dl>
      <div>
        <dt>{{ item()['button_text'] }}</dt>
        <dd data-test="references-count">{{ clicks() }}</dd>
      </div>
      <div>
        <dt i18n>Hide this</dt>
        <dd data-test="count-hide">{{ hides() }}</dd>
      </div>
    </dl>
    <div class="bar"><span [style.width.%]="share()"></span></div>
  `,
  styles: `
    :host {
      display: block;
    }

    dl {
      display: flex;
      gap: var(--space-4);
      justify-content: space-between;
      margin: 0 0 var(--space-2);

      > div {
        display: flex;
        flex-direction: column-reverse;
        min-width: 0;
      }

      > div:last-child {
        text-align: end;
      }
    }

    dt {
      color: var(--muted);
      font-size: var(--text-sm);
      font-weight: 400;
      overflow-wrap: anywhere;
    }

    dd {
      margin: 0;
      color: var(--ink);
      font-weight: 620;
    }

    .bar {
      height: 6px;
      overflow: hidden;
      border-radius: 3px;
      background: var(--line);

      > span {
        display: block;
        height: 100%;
        background: var(--brand);
      }
    }
  `,
})
export class ClickBarComponent {
  readonly item = input.required<ContentRecord>();

  /**
   * A record without a count is shown as 0.
   */
  protected readonly clicks = computed(() => this.item().references_count ?? 0);
  protected readonly hides = computed(() => this.item().count_hide ?? 0);
  /**
   * A percentage for the width: 3 presses and 1 hide give 3 / 4 * 100 = 75. With neither, the sum
   * of 0 is replaced by 1, so the result is 0 and not NaN.
   */
  protected readonly share = computed(() => (this.clicks() / (this.clicks() + this.hides() || 1)) * 100);
}
