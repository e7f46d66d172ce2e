/*
 * Lists the tenants of a request whose user details came with it, or tells a landlord that they
 * are hidden. The people signal picks out the visible ones. When it is empty although there are
 * tenants, a landlord still gets the heading with the HIDDEN text, while other viewers get no
 * section at all.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import type { MaintenanceRequest } from '../../api/maintenance';
import { HIDDEN } from '../../shared/assigned-to';
import { MaintenanceUserDetailsInfoComponent } from './maintenance-user-details-info.component';

/** Who lives there and knows of it. Landlords may hide them from everybody else, and rights from their own people. */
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
    } @else if (isLandlord && tenants().length) {
      <section>
        <h3 i18n>Tenants</h3>
        {{ HIDDEN }}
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
  /**
   * Handed on unchanged to each person shown; without it they have no profile link.
   */
  readonly linkUrl = input<(id: number | string) => string>();

  protected readonly HIDDEN = HIDDEN;
  protected readonly isLandlord = inject(UserService).isLandlordStack();
  /**
   * A tenant without user_client becomes an empty array, which flatMap drops. Of three tenants
   * with one hidden, two are listed and nothing marks the third.
   */
  protected readonly people = computed(() => this.tenants().flatMap(({ user_client }) => user_client ?? []));
}
