/*
 * Translates between saved search preferences and the form for pets, price, beds and baths.
 * criteriaForm() reads the preferences into controls, the component offers the choices, and
 * criteriaOf() maps the controls back into fields the API takes. Both directions lean on
 * NestoraPreferenceMapper, so a change to one side needs its counterpart on the other.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { NestoraOptionService } from '@app/features/listings/search/api/nestora-option.service';
import { NestoraPreferenceMapper, RentalPriceConfig } from '@app/features/listings/search/api/nestora-preference-mapper';
import type { SearchPreferences } from '@app/features/listings/search/api/nestora-tenant.api';
import { RangeOptionComponent, RangeOptionLabelDirective } from '@app/features/listings/search/pickers/range-option.component';
import { RangePriceComponent } from '@app/features/listings/search/pickers/range-price.component';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';

export type CriteriaForm = ReturnType<typeof criteriaForm>;

/**
 * A saved minimum of 0 becomes null, which leaves the field empty rather than showing a zero; the
 * maximum is taken as it is. The nonNullable controls return to these starting values on a reset,
 * not to null.
 */
export const criteriaForm = (known: SearchPreferences) =>
  new FormGroup({
    pets_allowed: new FormControl(!!known.pets_allowed, { nonNullable: true }),
    priceRange: new FormGroup({ min: new FormControl(known.min_price || null), max: new FormControl(known.max_price) }),
    beds: new FormControl(NestoraPreferenceMapper.getBeds(known), { nonNullable: true }),
    baths: new FormControl(NestoraPreferenceMapper.getBaths(known), { nonNullable: true }),
  });

/** As the host keeps them. From now on the search is on. */
export function criteriaOf(form: CriteriaForm): SearchPreferences {
  const { pets_allowed, priceRange, beds, baths } = form.getRawValue();
  // Later keys win in an object literal: is_enabled stands last, so none of the mapped parts can
  // switch the search off again.
  return {
    pets_allowed,
    ...NestoraPreferenceMapper.getBathroomData(baths),
    ...NestoraPreferenceMapper.getBedsData(beds),
    ...NestoraPreferenceMapper.getPrices(priceRange),
    is_enabled: 1,
  };
}

/** How large and how dear the home may be. */
@Component({
  selector: 'on-boarding-promo-rental-criteria',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, RangeOptionComponent, RangeOptionLabelDirective, RangePriceComponent, ReactiveFormsModule],
  templateUrl: './promo-rental-criteria.component.html',
})
export class PromoRentalCriteriaComponent {
  readonly form = input.required<CriteriaForm>();

  private readonly nestoraOptionService = inject(NestoraOptionService);
  /**
   * Copied to a field because a template can reach class members but not imported constants.
   */
  protected readonly MAX_PRICE = RentalPriceConfig.MAX_RENTAL_PRICE;
  protected readonly beds = this.nestoraOptionService.getBedOptions();
  protected readonly baths = this.nestoraOptionService.getBathOptions();
}
