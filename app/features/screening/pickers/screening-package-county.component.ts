/*
 * Lets the user pick a tier of county search and shows what it adds to the price. The choice is
 * written straight into the countySearchType control of the parent's form. That form is also read
 * back as a signal, because the tiers on offer depend on the other choices in it: each tier is
 * tried in combination with them, and it stays when the resulting package type is offered.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { ScreeningPackageCardService } from '../api/screening-package-card.service';
import { ScreeningCountySearchType, ScreeningPackageFormHelper } from '../api/screening-package-form.helper';
import { ScreeningPackageAddon, ScreeningPackagePriceService } from '../api/screening-package-price.service';
import type { ScreeningPackageType } from '../api/screening-package-type';
import type { ScreeningPackageForm } from './screening-package-form';

/**
 * The order here is the order on the page, as later steps filter and map but don't sort. Basic has
 * no addon and so no price of its own. The labels are translated once, when the module is loaded,
 * so translations have to be in place by then.
 */
const tiers: readonly { key: ScreeningCountySearchType; label: string; addon?: ScreeningPackageAddon }[] = [
  { key: ScreeningCountySearchType.Basic, label: $localize`Basic` },
  { key: ScreeningCountySearchType.Essential, label: $localize`Essential`, addon: ScreeningPackageAddon.BackgroundEssential },
  { key: ScreeningCountySearchType.Premium, label: $localize`Premium`, addon: ScreeningPackageAddon.BackgroundPremium },
];

/** How thoroughly the courts of counties are searched. */
@Component({
  selector: 'screening-package-county',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioGroupComponent, ControlRadioPointComponent, CurrencyFormatPipe, ReactiveFormsModule],
  template: `
    <div aria-hidden="true" i18n>County search</div>
    <control-radio-group
      aria-label="County search"
      data-test="county-search"
      i18n-aria-label
      [formControl]="parentFormGroup().controls.countySearchType"
    >
      @for (tier of offered(); track tier.key) {
        <control-radio-point [key]="tier.key">
          {{ tier.label }}
          @if (tier.price; as price) {
            <strong>+{{ price | currencyFormat: 'USD' }}</strong>
          }
        </control-radio-point>
      }
    </control-radio-group>
  `,
  styles: `
    div {
      margin-bottom: var(--space-2);
      color: var(--muted);
    }
  `,
})
export class ScreeningPackageCountyComponent {
  /**
   * Has to contain a countySearchType control, which the radio group in the template is bound to.
   */
  readonly parentFormGroup = input.required<ScreeningPackageForm>();
  /** All while nobody knows which. */
  readonly requestableTypes = input<readonly ScreeningPackageType[] | null>();

  private readonly screeningPackageCardService = inject(ScreeningPackageCardService);
  private readonly screeningPackagePriceService = inject(ScreeningPackagePriceService);
  /**
   * Receives the signal and not the form, since a required input has no value yet at this point.
   */
  private readonly value = controlValueSignal(this.parentFormGroup);

  /**
   * Depends on the form value and the requestable types, so a change of either, such as another
   * package, works out the tiers again.
   */
  protected readonly offered = computed(() => {
    // The package type that would come out if this tier were picked now. The tier is placed after
    // the spread, so it replaces the current one: with Basic chosen, asking for Premium keeps the
    // rest of the form and swaps Basic for Premium.
    const packageWith = (countySearchType: ScreeningCountySearchType) =>
      ScreeningPackageFormHelper.getPackageTypeByAddons({ ...this.value(), countySearchType });
    // Prices are looked up after the filter, for offered tiers alone. Basic passes its missing
    // addon on as an undefined price, and the template then leaves out the '+' amount; a price of
    // 0 would be left out as well.
    return tiers
      .filter(({ key }) => this.screeningPackageCardService.isOffered(packageWith(key), this.requestableTypes()))
      .map((tier) => ({ ...tier, price: tier.addon && this.screeningPackagePriceService.getAddonPrice(tier.addon) }));
  });
}
