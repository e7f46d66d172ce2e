/*
 * Draws a single button that switches between list and map. It keeps nothing but the two-way
 * `isOpen`: a click writes the opposite value, which reaches the parent through the binding. The
 * label names the view the next click leads to, not the one on show.
 */
import { ChangeDetectionStrategy, Component, model } from '@angular/core';

/** Where there is no room for both: the list, or the map below it. */
@Component({
  selector: 'maintenance-bid-view-switcher',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <button data-test="view-jobs-list" type="button" (click)="isOpen.set(!isOpen())">
      @if (isOpen()) {
        <ng-container i18n>View a map</ng-container>
      } @else {
        <ng-container i18n>View jobs list</ng-container>
      }
    </button>
  `,
  styles: `
    :host {
      position: sticky;
      z-index: 2;
      top: var(--header);
    }

    button {
      width: 100%;
      padding: var(--space-2);
      border: 1px solid var(--line);
      border-radius: var(--radius-lg);
      background: var(--surface);
      color: var(--brand-word);
      font: inherit;
      font-weight: 600;
      cursor: pointer;

      &::before {
        display: block;
        width: 36px;
        height: 4px;
        margin: 0 auto var(--space-1);
        border-radius: var(--radius-pill);
        background: var(--line);
        content: '';
      }

      &:focus-visible {
        box-shadow: var(--focus-ring);
      }
    }
  `,
})
export class MaintenanceBidViewSwitcherComponent {
  /**
   * True while the list is in front, when the button reads "View a map". It is required, so a
   * parent that leaves it out does not compile.
   */
  readonly isOpen = model.required<boolean>();
}
