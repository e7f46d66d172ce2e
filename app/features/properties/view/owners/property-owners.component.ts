/*
 * Shows who owns a property, how the owners are paid out and which fees they are charged.
 * RecordPage starts the loading by dispatching FetchPropertyOwners and reads the result back
 * through the store's property selector. The texts on the page come from the property input:
 * computed values turn its raw settings into distributions and fee groups, and both pass sums
 * through one money helper, so they all carry the property's currency. Editing takes one of two
 * routes, a form inside the page or a mobile form opened by a service, and a completed mobile edit
 * ends in the same finishing step that closes the form and confirms the save.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { OwnerRoute } from '@app/features/contacts/contact/api/contact-route';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { NotifyService } from '@app/ui/notify/notify.service';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { NumberWithSuffixPipe } from '@app/ui/services/text/number-with-suffix.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { Store } from '@ngxs/store';
import { type Fee, FeeType } from '../../api/ownership';
import type { Property } from '../../api/property';
import { PropertyHelper } from '../../api/property.helper';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelEditBtnComponent } from '../panels/panel-edit-btn.component';
import { UnitPanelViewDetailsComponent } from '../panels/unit-panel-view-details.component';
import { UserConnectionIconComponent } from '../panels/user-connection-icon.component';
import { FetchPropertyOwners, PropertyState } from '../property.state';
import { PropertyOwnersFormComponent } from './form/property-owners-form.component';
import { PropertyOwnerActionService } from './property-owner-action.service';

/**
 * One line inside a fee group. The type also serves as the target of the filter in fees, which
 * drops the switched-off entries.
 */
interface FeeCard {
  title: string;
  text: string;
}

/** To whom the property belongs, what they get, and which fees they pay. */
@Component({
  selector: 'property-owners',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    NumberWithSuffixPipe,
    PanelEditBtnComponent,
    PanelMainPlaceholderComponent,
    PropertyOwnersFormComponent,
    RecordShareComponent,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
    UnitPanelViewDetailsComponent,
    UserConnectionIconComponent,
  ],
  templateUrl: './property-owners.component.html',
  styleUrl: './property-owners.component.css',
})
export class PropertyOwnersComponent {
  readonly property = input.required<Property>();

  /**
   * Set only by edit on wide screens and cleared by finish; the mobile route leaves it false.
   */
  protected readonly showForm = signal(false);
  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly notifyService = inject(NotifyService);
  private readonly propertyOwnerActionService = inject(PropertyOwnerActionService);
  private readonly store = inject(Store);
  /**
   * Asked once, when the component is created, and reused by ownerLink for each owner.
   */
  private readonly hasOwnerPages = inject(NavigationService).isOpen({ route: OwnerRoute.List });
  /**
   * The load callback returns the dispatched action and not the owners themselves; the data
   * arrives through the held signal, which reads the property from the store.
   */
  protected readonly page = new RecordPage({
    load: (id) => this.store.dispatch(new FetchPropertyOwners(id)),
    held: this.store.selectSignal(PropertyState.property),
  });

  protected readonly isMulti = computed(() => PropertyHelper.isMulti(this.property()));
  /**
   * Both entries stay falsy while their distribution is off, so a template can test them directly.
   * The count adds up the two flags: net on and flat off gives 1, both on gives 2.
   */
  protected readonly distributions = computed(() => {
    const { is_net_distribution, netDistributionRecurring, reserve_amount, is_flat_distribution, flatDistributionRecurring } =
      this.property();
    // A missing reserve counts as 0. The reserve is held per unit, so a property with several
    // units also gets a total: 500 with 4 units gives 2000. For a single home the total is null.
    const reserve = reserve_amount ?? 0;
    return {
      count: Number(!!is_net_distribution) + Number(!!is_flat_distribution),
      net: is_net_distribution && {
        day: netDistributionRecurring?.day,
        reserve: this.amount(reserve),
        total: this.isMulti() ? this.amount(reserve * this.property().meta.units_count) : null,
      },
      flat: is_flat_distribution &&
        flatDistributionRecurring && {
          day: flatDistributionRecurring.day,
          amount: this.amount(flatDistributionRecurring.amount),
          start: this.dateFormatService.format(flatDistributionRecurring.start_date, 'date'),
        },
    };
  });

  /**
   * Builds three groups in a fixed order: management, renewal and service. A group stays in the
   * list without any cards, because it also carries the text for the empty case and the name of
   * its button.
   */
  protected readonly fees = computed(() => {
    const settings = this.property().ownerSettings;
    const { from_first_rent, from_going_rent } = settings?.management_fee_settings ?? {};
    // With the fee absent or not activated this is undefined or false instead of a card, which is
    // why the management group filters its cards before handing them out.
    const first = from_first_rent?.activate && { title: $localize`First rent payment commission`, text: this.ofRent(from_first_rent) };
    const going = from_going_rent?.activate && { title: $localize`Ongoing rent commission`, text: this.ofFee(from_going_rent) };
    // Needs both the switch and the settings; settings that are filled in but switched off give no
    // card.
    const renewal = settings?.is_renewal_fee_enabled && settings.renewal_fee_settings;
    const service = settings?.is_service_fee_enabled && settings.service_fee_settings;
    return [
      {
        icon: 'ri-percent-line',
        heading: $localize`Management fee`,
        empty: $localize`No management fee added`,
        test: 'management-fee',
        button: 'edit-management-fee',
        cards: [first, going].filter((card): card is FeeCard => !!card),
      },
      {
        icon: 'ri-money-dollar-circle-line',
        heading: $localize`Renewal fee`,
        empty: $localize`No renewal fee added`,
        test: 'renewal-fee',
        button: 'edit-renewal-fee',
        cards: renewal ? [{ title: $localize`One time renewal fee`, text: this.fee(renewal) }] : [],
      },
      {
        icon: 'ri-currency-line',
        heading: $localize`Service fee`,
        empty: $localize`No service fee added`,
        test: 'service-fee',
        button: 'add-service-fee',
        cards: service ? [{ title: $localize`Per-request service fee`, text: this.fee(service) }] : [],
      },
    ];
  });

  /**
   * On wide screens this only opens the form and returns at once. On mobile it waits for the form,
   * and a falsy result, as after closing it without saving, ends here with no message.
   */
  protected async edit(): Promise<void> {
    if (!this.isMobile()) this.showForm.set(true);
    else if (await this.propertyOwnerActionService.openMobileForm()) this.finish();
  }

  /**
   * Call this only after a successful save, since it reports success without checking anything.
   * Clearing showForm changes nothing after the mobile form, where it was never set.
   */
  protected finish(): void {
    this.showForm.set(false);
    this.notifyService.success($localize`Changes have been saved`);
  }

  /**
   * Gives null when the owner pages are not open in the navigation, so the caller must cope with
   * an owner that has no link.
   */
  protected ownerLink(id: number): string | null {
    return this.hasOwnerPages ? OwnerRoute.View(id) : null;
  }

  /**
   * The phrase is one message with a placeholder named fee, so a translation may move the sum
   * within it. A percent fee of 50 reads "50% of rent payment".
   */
  private ofRent(fee: Fee): string {
    return $localize`${this.fee(fee)}:fee: of rent payment`;
  }

  private ofFee(fee: Fee): string {
    return $localize`${this.fee(fee)}:fee: of management fee`;
  }

  /**
   * Percent fees are printed as they are, while everything else is treated as money: 8 becomes
   * "8%" for a percent fee and a formatted sum otherwise. A money fee without an amount counts as
   * 0.
   */
  private fee({ amount, amount_type }: Fee): string {
    return amount_type === FeeType.Percent ? `${amount}%` : this.amount(amount ?? 0);
  }

  /**
   * Reads the currency from the property input, so the computed values that call this also follow
   * a change of currency.
   */
  private amount(value: number): string {
    return this.currencyService.getAmount(value, this.property().currency);
  }
}
