/*
 * Says who created an event, or that it was created automatically when the name is undefined, null
 * or empty. The insurance, rent and maintenance cards pass no name and so get the second text.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

@Component({
  selector: 'calendar-event-author',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (name(); as name) {
      <ng-container i18n>Created by {{ name }}</ng-container>
    } @else {
      <ng-container i18n>Created automatically</ng-container>
    }
  `,
  styles: `
    :host {
      color: var(--muted);
      font-size: var(--text-xs);
    }
  `,
  host: { role: 'paragraph', 'data-test': 'reminder-author' },
})
export class CalendarEventAuthorComponent {
  readonly name = input<string | null>();
}
