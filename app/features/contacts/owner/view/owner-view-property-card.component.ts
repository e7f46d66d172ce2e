/*
 * Shows one property as a card with its name, address, the owner's amounts if they are known, and
 * a short line of facts. Everything is derived from the single property input. A property with a
 * single unit is described by its bedrooms and bathrooms, another by its number of units. Amounts
 * and facts are built as small records that the template loops over, so a new row needs no new
 * markup.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import type { Property } from '@app/features/properties/api/property';
import { PropertyRoute } from '@app/features/properties/api/property-route';
import { BathroomLabels, BedroomLabels } from '@app/features/properties/api/unit-labels';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { pluralForm } from '@app/ui/services/text/plural-form';

/** What belongs to an owner: a home with its rooms, or a house with its units. */
@Component({
  selector: 'owner-view-property-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BadgeComponent, CardModule, CurrencyFormatPipe, RouterLinkDirective, ShortInfoAvatarComponent],
  template: `
    @let item = property();
    <card>
      @if (item.archived_at) {
        <card-header-left><badge color="default" data-test="archived" i18n>Archived</badge></card-header-left>
      }
      <card-avatar><short-info-avatar icon="ri-home-4-line" size="lg" [item]="item.avatar ? item : null" /></card-avatar>
      <card-title>
        <a cardLink data-test="property-name" [routerLink]="link()">{{ item.name }}</a>
      </card-title>
      <card-description data-test="property-address">{{ item.address1 }}</card-description>
      @if (amounts(); as amounts) {
        <dl cardExtraContent>
          @for (amount of amounts; track amount.test) {
            <div>
              <dt>{{ amount.label }}</dt>
              <dd [attr.data-test]="amount.test">{{ amount.value | currencyFormat: item.currency }}</dd>
            </div>
          }
        </dl>
      }
      <card-footer>
        @for (fact of facts(); track fact.icon) {
          <span [attr.data-test]="fact.test"><i aria-hidden="true" [class]="fact.icon"></i>{{ fact.text }}</span>
        }
      </card-footer>
    </card>
  `,
  styles: `
    :host {
      display: grid;
    }

    dl {
      display: grid;
      gap: var(--space-1);
      width: 100%;
      margin-bottom: 0;

      > div {
        display: flex;
        justify-content: space-between;
      }
    }

    dt {
      color: var(--muted);
      font-weight: 400;
    }

    dd {
      margin: 0;
      color: var(--ink);
      font-weight: 600;
      font-variant-numeric: tabular-nums;
    }

    card-footer {
      display: flex;
      gap: var(--space-4);
    }
  `,
})
export class OwnerViewPropertyCardComponent {
  readonly property = input.required<Property>();

  protected readonly link = computed(() => PropertyRoute.View(this.property().id));
  /** What the owner has of the money there. Nothing for whoever has no right to the books. */
  protected readonly amounts = computed(() => {
    const {
      owner_balance_amount: balance,
      owner_balance_income_amount: income,
      owner_balance_expense_amount: expense,
    } = this.property().meta;
    // The balance stands for all three: when it is not a number, the whole block is left out.
    // Testing the type and not for a falsy value keeps a balance of 0 on the card.
    if (typeof balance !== 'number') return undefined;
    // With income 0.3, expenses 0.1 and balance 0.2 in dollars the rows read $0.30, $0.10 and
    // $0.20. The balance is taken as delivered, not worked out from the other two.
    return [
      { test: 'owner-income', label: $localize`Income`, value: income },
      { test: 'owner-expense', label: $localize`Expenses`, value: expense },
      { test: 'owner-balance', label: $localize`Balance`, value: balance },
    ];
  });
  protected readonly facts = computed(() => {
    const { meta, unitSingle: unit } = this.property();
    // Without a single unit there are no rooms to tell of, so the count of units is the only fact.
    // Its text starts with a space to keep it off the icon right before it.
    if (!unit) {
      const noun = pluralForm(meta.units_count, { single: $localize`unit`, plural: $localize`units` });
      return [{ icon: 'ri-building-line', text: ` ${meta.units_count} ${noun}`, test: 'units' }];
    }
    // For an unset number the && gives that falsy value itself, and the filter then drops the
    // entry. Three bedrooms and one bathroom give "x 3" and "x 1"; with neither set the footer
    // stays empty. The icons have to differ, because the template tracks the facts by them.
    return [
      { icon: 'ri-hotel-bed-line', text: unit.bedrooms && ` x ${BedroomLabels[unit.bedrooms]}`, test: 'bedrooms' },
      { icon: 'ri-drop-line', text: unit.bathrooms && ` x ${BathroomLabels[unit.bathrooms]}`, test: 'bathrooms' },
    ].filter(({ text }) => text);
  });
}
