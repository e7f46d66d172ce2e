/*
 * Shows the property with its unit, the status and, where it applies, the day by which the
 * inspection has to be completed. Everything is read from the one input. The deadline needs both a
 * date and a pending status, so it disappears when the status moves on, even if the date is still
 * set.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { InspectionItem } from '../api/inspection';
import { inspectionEStatus } from '../api/inspection-labels';
import { InspectionHelper } from '../api/inspection.helper';

/** On phones: which home it is, and how much time there is. */
@Component({
  selector: 'inspection-view-head',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DateFormatPipe, EStatusComponent, PropertyNamePipe],
  template: `
    @let shown = item();
    <header>
      <h2>{{ shown.inspection.property | propertyName: shown.inspection.unit.name }}</h2>
      <e-status data-test="head-status" isIcon [options]="statuses" [status]="shown.status" />
    </header>
    @if (shown.expired_at && isPending(shown.status)) {
      <p i18n>
        Complete your inspection by <b>{{ shown.expired_at | dateFormat: 'date' }}</b>
      </p>
    }
  `,
  styles: `
    :host {
      display: block;
      padding: var(--space-4);
    }

    header {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      justify-content: space-between;
    }

    h2 {
      font-size: var(--text-xl);
    }

    p {
      margin: var(--space-1) 0 0;
    }

    b {
      color: var(--ink);
      white-space: nowrap;
    }
  `,
})
export class InspectionViewHeadComponent {
  readonly item = input.required<InspectionItem>();

  /**
   * Held as a field because a template reaches only members of its component. It is called there
   * with the component as its this, so the helper function must not depend on this being
   * InspectionHelper.
   */
  protected readonly isPending = InspectionHelper.isPending;
  /**
   * The shared table that e-status uses to look up the status it is given.
   */
  protected readonly statuses = inspectionEStatus;
}
