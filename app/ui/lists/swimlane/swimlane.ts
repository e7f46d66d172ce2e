/*
 * Lays out lists that are split into titled lanes. The outer component spaces the lanes, and each
 * lane puts its title and subtitle into a header, with the remaining content below. The two
 * directives add the classes that the lane's unscoped styles match.
 */
import { ChangeDetectionStrategy, Component, Directive, ViewEncapsulation } from '@angular/core';

/** Lanes below each other. */
@Component({
  selector: 'swimlane-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<ng-content />',
  styles: `
    :host {
      display: grid;
      gap: var(--space-5);
    }
  `,
})
export class SwimlaneListComponent {}

/** The rows that belong to one thing, below its name. */
@Component({
  selector: 'swimlane',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Its parts are filled from outside.
  encapsulation: ViewEncapsulation.None,
  template: `
    <header>
      <ng-content select="swimlane-title, [swimlaneTitle]" />
      <ng-content select="swimlane-subtitle, [swimlaneSubtitle]" />
    </header>
    <ng-content />
  `,
  styles: `
    .swimlane {
      display: block;

      > header {
        display: flex;
        gap: var(--space-2);
        align-items: baseline;
        margin-bottom: var(--space-2);
      }
    }

    .swimlane-title {
      color: var(--ink);
      font-size: 15px;
      font-weight: 620;
    }

    .swimlane-subtitle {
      color: var(--muted);
      white-space: nowrap;
    }
  `,
  host: { class: 'swimlane', 'data-test': 'swimlane' },
})
export class SwimlaneComponent {}

/**
 * The role and level make a heading of whatever element carries this. It has to be a direct child
 * of the lane to land in the header.
 */
@Directive({ selector: 'swimlane-title, [swimlaneTitle]', host: { class: 'swimlane-title', role: 'heading', 'aria-level': '2' } })
export class SwimlaneTitleDirective {}

@Directive({ selector: 'swimlane-subtitle, [swimlaneSubtitle]', host: { class: 'swimlane-subtitle' } })
export class SwimlaneSubtitleDirective {}
