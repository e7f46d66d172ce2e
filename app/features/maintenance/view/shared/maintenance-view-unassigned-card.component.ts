/*
 * Shows a blank avatar with a single line of text where the card of an assignee would otherwise
 * stand.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';

import type { MaintenanceRequest } from '../../api/maintenance';
import { HIDDEN } from '../../shared/assigned-to';

/** In the place of whoever does the work, while there is nobody or the reader may not know who. */
@Component({
  selector: 'maintenance-view-unassigned-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ShortInfoAvatarComponent],
  template: `<short-info-avatar size="lg" /> <span data-test="card-label">{{ label() }}</span>`,
  styles: `
    :host {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      padding-bottom: var(--space-4);
      border-bottom: 1px solid var(--line);
      color: var(--muted);
      font-weight: 600;
    }
  `,
  host: { 'data-test': 'main-card' },
})
export class MaintenanceViewUnassignedCardComponent {
  readonly assignee = input<MaintenanceRequest['assignee']>();

  /**
   * An assignee that is set gives HIDDEN, a missing or null one gives "Unassigned". The tenant's
   * page depends on this difference: it shows this card whenever the assignee has no item, and
   * passes the assignee on so that both cases can be told apart.
   */
  protected readonly label = computed(() => (this.assignee() ? HIDDEN : $localize`Unassigned`));
}
