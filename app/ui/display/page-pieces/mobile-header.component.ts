/*
 * Lays out three slots in a row and puts the middle one into the page's h1. The outer columns take
 * equal shares of the free width, which keeps the title centred even if only one side is filled.
 * The middle column may shrink to nothing, so a long title ends in an ellipsis.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** The header of a page on phones: a way back at the left, the title, and the page's actions at the right. */
@Component({
  selector: 'mobile-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'm-header-mobile', '[style.background]': 'background()' },
  template: `
    <div class="header-left-box"><ng-content select="[slot=left]" /></div>
    <h1 class="header-center-box" data-test="page-title"><ng-content select="[slot=center]" /></h1>
    <div class="header-right-box"><ng-content select="[slot=right]" /></div>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: 1fr minmax(0, max-content) 1fr;
      gap: var(--space-2);
      align-items: center;
      height: var(--header);
      padding: 0 var(--space-2);
      border-bottom: 1px solid var(--line);
    }

    .header-center-box {
      overflow: hidden;
      font-size: var(--text-lg);
      text-overflow: ellipsis;
      white-space: nowrap;
    }

    .header-right-box {
      display: flex;
      align-items: center;
      justify-self: end;
    }
  `,
})
export class MobileHeaderComponent {
  /**
   * Set as an inline style on the host, so it wins over ordinary style rules for the background.
   */
  readonly background = input('#ffffff');
}
