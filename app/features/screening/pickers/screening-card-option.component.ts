/*
 * Two wrappers that project their content and add the roles of a list and its items; an item
 * belongs inside a group, or its listitem role has no list around it.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';

/** What a report holds, line by line. */
@Component({
  selector: 'screening-card-option-group',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<ng-content />',
  host: { role: 'list' },
  styles: `
    :host {
      display: grid;
      gap: var(--space-1);
    }
  `,
})
export class ScreeningCardOptionGroupComponent {}

/**
 * A custom element is inline by default, so the bullet needs display: list-item, and the margin
 * leaves room for it.
 */
@Component({
  selector: 'screening-card-option',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<ng-content />',
  host: { role: 'listitem' },
  styles: `
    :host {
      display: list-item;
      margin-left: var(--space-4);
      font-weight: 600;
      list-style: disc;
    }
  `,
})
export class ScreeningCardOptionComponent {}
