/*
 * Lists a tenant's roommates with avatar and name, each name leading to that roommate's own tenant
 * page. The component just displays what it is given: it loads nothing and keeps no state.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { TenantRoute } from '../../contact/api/contact-route';
import type { Tenant } from '../api/tenant';

@Component({
  selector: 'tenant-view-roommates',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RouterLinkDirective, ShortInfoAvatarComponent],
  template: `
    <h2 i18n>Roommates</h2>
    <ul data-test="roommates">
      @for (roommate of roommates(); track roommate.id) {
        <li>
          <short-info-avatar size="sm" [item]="roommate" />
          <a [routerLink]="viewLink(roommate.id)">{{ roommate.name }}</a>
        </li>
      }
    </ul>
  `,
  styles: `
    :host {
      display: block;
      margin-top: var(--space-4);
      padding-top: var(--space-4);
      border-top: 1px solid var(--line);
    }

    h2 {
      font-size: var(--text-md);
    }

    ul {
      display: grid;
      gap: var(--space-3);
      margin: var(--space-3) 0 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      min-width: 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class TenantViewRoommatesComponent {
  /**
   * The type is taken from the tenant, so it follows any change made there. An empty array still
   * leaves the heading and an empty list on the page, so the parent should leave the component out
   * in that case.
   */
  readonly roommates = input.required<Tenant['roommates']>();

  /**
   * Takes the roommate's id, not that of the tenant being viewed.
   */
  protected readonly viewLink = (id: number) => TenantRoute.View(id);
}
