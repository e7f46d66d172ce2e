/*
 * Shows a tenant which providers serve their homes and how to reach them. The list page asks for
 * leases together with their property, and the template draws one section for each lease and one
 * block of facts for each provider of its property. Those facts are worked out in the class from
 * the provider and the lease, because the cost belongs to the provider while its currency belongs
 * to the property.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { Lease } from '@app/features/leases/api/lease';
import { LeaseApi } from '@app/features/leases/api/lease.api';
import type { UtilityProvider } from '@app/features/properties/api/ownership';
import { ProfessionalCategoriesService } from '@app/features/professional-categories/api/professional-categories.service';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { safeAddress } from '@app/core/http/safe-address';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { TenantHomeSection } from './home-section';

/** Who serves the tenant's homes with water, power and the like. */
@Component({
  selector: 'home-utility',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, ListPageModule],
  template: `
    <list-rows isTable [texts]="texts">
      <ng-template let-rentals [listRows]="list">
        @for (rental of rentals; track rental.id) {
          <section data-test="provider-panel">
            <h3 data-test="panel-title" i18n>Property {{ rental.property?.name }}</h3>
            @for (provider of rental.property?.providers; track provider.id) {
              <h4 [attr.data-test]="provider.professional.name">{{ provider.professional.name }}</h4>
              <facts [facts]="factsOf(provider, rental)" />
            }
          </section>
        }
      </ng-template>
    </list-rows>
  `,
  styles: `
    section {
      padding: var(--space-4) var(--space-5) var(--space-5);

      &:not(:first-child) {
        border-top: 1px solid var(--line);
      }
    }

    h3 {
      font-size: var(--text-md);
    }

    h4 {
      margin: var(--space-4) 0 var(--space-2);
      font-size: var(--text-md);
      font-weight: 560;
    }

    @media (max-width: 767.98px) {
      section {
        padding: var(--space-4);
      }
    }
  `,
  host: { 'data-test': 'utilities' },
})
export class HomeUtilityComponent {
  private readonly categories = inject(ProfessionalCategoriesService);
  private readonly currencyService = inject(CurrencyService);
  private readonly leaseApi = inject(LeaseApi);

  protected readonly texts = {
    icon: 'ri-drop-line',
    empty: $localize`No utilities`,
    description: $localize`There are no utilities on this page.`,
    failed: $localize`The utilities could not be loaded`,
  };
  protected readonly list = new ListPage({
    tab: TenantHomeSection.Utilities,
    // The request names the property fields that the template and the facts read, so a new fact
    // about the property needs its field added here too. The filter asks for leases whose property
    // has providers and for one lease per property, so that two leases of one home do not repeat
    // the same panel.
    load: ({ custom }) =>
      this.leaseApi.getList({
        fields: { leases: ['name'], property: ['name', 'currency', 'providers'] },
        include: ['property'],
        filter: { has_property_providers: true, only_unique_property_id: true },
        custom,
      }),
  });

  /**
   * Called from the template, so it runs again whenever this view is checked and should stay cheap
   * and free of side effects.
   */
  protected factsOf({ professional, utility_category_id, amount }: UtilityProvider, { property }: Lease): Fact[] {
    const { email, phone, website } = professional;
    // An address such as `email && ...` keeps a missing value missing, so no bare "mailto:" or
    // "tel:+" link arises. The cost is compared with null loosely, which catches undefined too but
    // lets an amount of 0 through to be formatted.
    return [
      { label: $localize`Utility type`, value: this.categories.getSubcategoryName(utility_category_id) },
      { label: $localize`Email`, value: email, href: email && `mailto:${email}`, test: 'email' },
      {
        label: $localize`Expected cost`,
        value: amount == null ? null : this.currencyService.getAmount(amount, property?.currency),
        test: 'amount',
      },
      { label: $localize`Work phone`, value: phone && PhoneMaskPipe.transform(phone), href: phone && `tel:+${phone}`, test: 'phone' },
      { label: $localize`Website`, value: website, href: safeAddress(website), isShown: !!website, test: 'website' },
    ];
  }
}
