import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { maintenancePriorityI18n } from '../api/maintenance-labels';
import { Priority } from '../api/maintenance-terms';

const icons: Record<Priority, string> = {
  [Priority.Low]: 'ri-arrow-down-line',
  [Priority.Normal]: 'ri-subtract-line',
  [Priority.High]: 'ri-arrow-up-line',
  [Priority.Critical]: 'ri-arrow-up-double-line',
};

/** Only what is urgent has a colour. */
@Component({
  selector: 'request-priority',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.high]': 'priority() === Priority.High', '[class.critical]': 'priority() === Priority.Critical' },
  template: `<i aria-hidden="true" [class]="icons[priority()]"></i>{{ labels[priority()] }}`,
  styles: `
    :host {
      display: inline-flex;
      gap: var(--space-1);
      align-items: center;
      color: var(--muted);
      font-size: var(--text-sm);

      &.high {
        color: var(--warning-ink);
      }

      &.critical {
        color: var(--danger-ink);
      }
    }
  `,
})
export class RequestPriorityComponent {
  readonly priority = input.required<Priority>();

  protected readonly Priority = Priority;
  protected readonly icons = icons;
  protected readonly labels = maintenancePriorityI18n;
}
