/*
 * Shows one property as a card, with links to its reports and the ways to reach its manager.
 * Everything comes from the property input; nothing is loaded here. The flags in the property's
 * meta decide about two of the links: the monthly report needs can_view_statement, the rental
 * report can_generate_rent_range, and both hand over the property's id as property_id. A phone
 * number is shown only if there is one, masked for the eye while the tel link keeps the raw value.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ReportRoute } from '@app/features/reports/api/report-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import type { OwnerProperty } from '../api/owner-property';

/** One home: where it is, who manages it, and what can be read about it. */
@Component({
  selector: 'property-list-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, BtnDefaultDirective, LinkDirective, PhoneMaskPipe, RouterLinkDirective],
  template: `
    @let item = property();
    <a data-test="avatar-link" i18n-aria-label [attr.aria-label]="reportsOf()" [routerLink]="reports">
      <avatar icon="ri-building-line" size="xl" sizeType="220x220" [item]="item.avatar ? item : null" />
    </a>
    <div class="home">
      <h2>{{ item.name }}</h2>
      <p>
        <span data-test="property-address">{{ item.address1 }}</span>, <span data-test="property-city-address">{{ item.cityAddress }}</span>
      </p>
      <div class="actions">
        @if (item.meta.can_view_statement) {
          <a btn-default data-test="monthly-report" i18n size="sm" [queryParams]="{ property_id: item.id }" [routerLink]="statement"
            >View monthly report</a
          >
        }
        @if (item.meta.can_generate_rent_range) {
          <a data-test="rental-report" i18n link size="sm" [queryParams]="{ property_id: item.id }" [routerLink]="rentRange"
            >Get rental report</a
          >
        }
        <a data-test="view-report" i18n link size="sm" [routerLink]="reports">View reports</a>
      </div>
    </div>
    <div class="manager">
      <small i18n>Property Manager</small>
      <b data-test="user-name">{{ item.user.name }}</b>
      <a data-test="user-email" link size="sm" [href]="'mailto:' + item.user.email">{{ item.user.email }}</a>
      @if (item.user.phone; as phone) {
        <a data-test="user-phone" link size="sm" [href]="'tel:' + phone">{{ phone | phoneMask }}</a>
      }
    </div>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr);
      gap: var(--space-4);
      padding: var(--space-4);
      border-radius: var(--radius-lg);
      background: var(--surface);
      box-shadow: var(--shadow-1);
    }

    h2 {
      font-size: var(--text-md);
    }

    p {
      margin: var(--space-1) 0 0;
      color: var(--muted);
    }

    .actions {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-4);
      align-items: center;
      margin-top: var(--space-3);
    }

    .manager {
      display: flex;
      flex-wrap: wrap;
      grid-column: 1 / -1;
      gap: var(--space-1) var(--space-4);
      align-items: baseline;
      padding-top: var(--space-3);
      border-top: 1px solid var(--line);
    }

    small {
      flex-basis: 100%;
      color: var(--muted);
      font-size: var(--text-sm);
    }

    b {
      color: var(--ink);
      font-weight: 560;
    }
  `,
  host: { '[attr.data-test]': 'property().name' },
})
export class PropertyListItemComponent {
  /**
   * Required, so it can be read only once the parent has bound it. The template and reportsOf read
   * it lazily, and so does the host's data-test attribute, which is the property's name.
   */
  readonly property = input.required<OwnerProperty>();

  /**
   * Used twice, behind the avatar and behind "View reports", both times without a property_id.
   */
  protected readonly reports = ReportRoute.List;
  /**
   * Opened with the property's id as a query parameter, so the report starts with this home
   * chosen.
   */
  protected readonly statement = ReportRoute.PropertyOwner;
  /**
   * Takes property_id in the same way as the statement.
   */
  protected readonly rentRange = ReportRoute.PropertyMarket;
  /**
   * The avatar link has no text of its own, so this is its name for screen readers, such as
   * "Reports about Fairview House". The word between the colons names the placeholder for
   * translators and is not shown. Being computed, it follows when the input changes.
   */
  protected readonly reportsOf = computed(() => $localize`Reports about ${this.property().name}:property:`);
}
