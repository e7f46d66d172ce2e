/*
 * Turns one piece of equipment into a list of labelled facts and leaves the drawing to `facts`.
 * Values that are missing are handed on as they are, without formatting.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { Equipment } from '../api/equipment';

@Component({
  selector: 'equipment-view-general-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent],
  template: '<facts [facts]="facts()" />',
})
export class EquipmentViewGeneralInfoComponent {
  readonly equipment = input.required<Equipment>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);

  /**
   * The price is compared with null itself, so that 0 is still formatted as an amount. A lifetime
   * warranty goes before an end date: with both set the fact reads "Lifetime", with the date alone
   * "Until" and the day, and with neither it has no value.
   */
  protected readonly facts = computed((): Fact[] => {
    const { make, model_number, vin_number, price, install_date, warranty_expiration_date, life_time_warranty, property } =
      this.equipment();
    // A null date is returned as null and never reaches the formatter, which lets the warranty
    // leave out its "Until" as well.
    const day = (date: string | null) => date && this.dateFormatService.format(date, 'date');
    const ends = day(warranty_expiration_date);
    return [
      { label: $localize`Equipment brand`, value: make, test: 'brand' },
      { label: $localize`Model #`, value: model_number, test: 'model-number' },
      { label: $localize`Serial #`, value: vin_number, test: 'vin-number' },
      { label: $localize`Price`, value: price === null ? null : this.currencyService.getAmount(price, property?.currency), test: 'price' },
      { label: $localize`Installed on`, value: day(install_date), test: 'install-date' },
      { label: $localize`Warranty`, value: life_time_warranty ? $localize`Lifetime` : ends && $localize`Until ${ends}`, test: 'warranty' },
    ];
  });
}
