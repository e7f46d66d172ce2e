import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { MaintenanceRequest } from '../../api/maintenance';
import { MaintenanceUserDetailsInfoComponent } from './maintenance-user-details-info.component';

/** Who lives there and knows of it. Nothing where the reader may know nobody of them. */
@Component({
  selector: 'maintenance-tenant-info-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MaintenanceUserDetailsInfoComponent],
  template: `
    @if (people().length) {
      <section>
        <h3 i18n>Tenants</h3>
        @for (person of people(); track person.id) {
          <maintenance-user-details-info data-test="tenant-field" [user]="person" [userViewUrl]="linkUrl()" />
        }
      </section>
    }
  `,
  styles: `
    section {
      display: grid;
      gap: var(--space-3);
      padding-top: var(--space-4);
      border-top: 1px solid var(--line);
    }

    h3 {
      font-size: var(--text-sm);
    }
  `,
})
export class MaintenanceTenantInfoListComponent {
  readonly tenants = input.required<MaintenanceRequest['tenants']>();
  readonly linkUrl = input<(id: number | string) => string>();

  protected readonly people = computed(() => this.tenants().flatMap(({ user_client }) => user_client ?? []));
}
