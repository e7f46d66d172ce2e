/*
 * Lays out a row with two slots, pushed to its opposite ends by the flex rules. Content is sorted
 * by selector, whatever its order in the page's template, and anything that fits neither slot is
 * not rendered, as there is no default one. The directives add the classes that the styles refer
 * to.
 */
import { ChangeDetectionStrategy, Component, Directive, ViewEncapsulation } from '@angular/core';

/** One row above the body: its title on one side, its actions on the other. */
@Component({
  selector: 'page-view-body-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The parts are filled from outside.
  encapsulation: ViewEncapsulation.None,
  template: `
    <ng-content select="page-view-body-header-left, [pageViewBodyHeaderLeft]" />
    <ng-content select="page-view-body-header-right, [pageViewBodyHeaderRight]" />
  `,
  styles: `
    .page-view-body-header {
      display: flex;
      align-items: center;
      justify-content: space-between;
    }

    .page-view-body-header-right,
    .page-view-body-header .page-view-body-actions {
      display: flex;
      align-items: center;
      gap: var(--space-2);

      @media (min-width: 768px) {
        gap: 10px;
      }
    }
  `,
  host: { class: 'page-view-body-header' },
})
export class PageViewBodyHeaderComponent {}

/**
 * The selector repeats the one of the slot in the header's template, and both have to change
 * together.
 */
@Directive({ selector: 'page-view-body-header-left, [pageViewBodyHeaderLeft]', host: { class: 'page-view-body-header-left' } })
export class PageViewBodyHeaderLeftDirective {}

/**
 * Its class makes the actions a row of their own, with a wider gap of 10px from 768px on.
 */
@Directive({ selector: 'page-view-body-header-right, [pageViewBodyHeaderRight]', host: { class: 'page-view-body-header-right' } })
export class PageViewBodyHeaderRightDirective {}
