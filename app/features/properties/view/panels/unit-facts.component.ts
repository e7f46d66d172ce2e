/*
 * Turns a unit into a list of labelled facts and hands it to the shared facts component for
 * display. Raw codes become labels, sums are formatted in the given currency, and the size goes
 * through the measurement pipe. Rules for the unit's type decide which of the facts are marked as
 * shown.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { YesNoStubPipe } from '@app/ui/services/text/yes-no-stub.pipe';
import { MeasurementPipe } from '../../api/measurement.pipe';
import type { Unit } from '../../api/unit';
import { type UnitField, UnitFieldRules } from '../../api/unit-field-rules';
import {
  BathroomLabels,
  BedroomLabels,
  CoolingTypeLabels,
  LaundryTypeLabels,
  ParkingTypeLabels,
  UnitTypeLabels,
} from '../../api/unit-labels';

/** A parking space has no bedrooms: only what makes sense for the type of the unit. */
@Component({
  selector: 'unit-facts',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent],
  providers: [MeasurementPipe],
  template: `<facts [facts]="facts()" />`,
})
export class UnitFactsComponent {
  readonly unit = input.required<Unit>();
  /**
   * Passed in separately, as the sums are formatted with this value and not with anything read
   * from the unit.
   */
  readonly currency = input.required<string>();

  private readonly currencyService = inject(CurrencyService);
  /**
   * A pipe can be injected like this only because the component lists it among its providers.
   */
  private readonly measurementPipe = inject(MeasurementPipe);

  /**
   * The order of the array is the order handed on for display. Coded fields are checked before the
   * label lookup, so an unset parking type stays null and is not used as a key. The MLS number
   * must pass two tests: the type of the unit allows it and there is a number.
   */
  protected readonly facts = computed((): Fact[] => {
    const unit = this.unit();
    // Asks whether the field makes sense for this type of unit; it says nothing about whether a
    // value is present.
    const has = (field: UnitField) => UnitFieldRules.checkPermission(unit.type, field);
    // Null and 0 are passed on as they are; only other numbers reach the currency service.
    const amount = (value: number | null) => value && this.currencyService.getAmount(value, this.currency());
    // Separates "no" from "not answered": false is shown as an answer, whereas null or undefined
    // hides the fact.
    const answer = (label: string, value: boolean | null) => ({ label, value: YesNoStubPipe.transform(value), isShown: value != null });
    return [
      { label: $localize`Unit type`, value: UnitTypeLabels[unit.type], test: 'unit-type' },
      { label: $localize`Bedrooms`, value: unit.bedrooms && BedroomLabels[unit.bedrooms], isShown: has('beds'), test: 'bedrooms' },
      { label: $localize`Bathrooms`, value: unit.bathrooms && BathroomLabels[unit.bathrooms], isShown: has('baths'), test: 'bathrooms' },
      { label: $localize`Area`, value: this.measurementPipe.transform(unit.size, true), test: 'area' },
      { label: $localize`Market rent`, value: amount(unit.price), test: 'market-rent' },
      { label: $localize`Deposit`, value: amount(unit.deposit), isShown: has('deposit'), test: 'deposit' },
      { label: $localize`Parking`, value: unit.parking_type && ParkingTypeLabels[unit.parking_type], isShown: has('parking_type') },
      { label: $localize`Laundry`, value: unit.laundry_type && LaundryTypeLabels[unit.laundry_type], isShown: has('laundry_type') },
      {
        label: $localize`Air conditioning`,
        value: unit.air_conditioning_type && CoolingTypeLabels[unit.air_conditioning_type],
        isShown: has('air_conditioning_type'),
      },
      { label: $localize`MLS number`, value: unit.mls, isShown: has('mls') && !!unit.mls },
      answer($localize`Masonry building`, unit.insurance_is_construction_type_masonry),
      answer($localize`Mobile home`, unit.insurance_is_mobile_home),
    ];
  });
}
