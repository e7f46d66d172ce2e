import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';

/** In the place of whoever shall do the work. */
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
  readonly label = input($localize`Unassigned`);
}
