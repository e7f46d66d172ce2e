import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { NestoraOptionService } from '@app/features/listings/search/api/nestora-option.service';
import { NestoraPreferenceMapper } from '@app/features/listings/search/api/nestora-preference-mapper';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioTagComponent } from '@app/ui/forms/choices/control-radio-tag.component';
import { PicklineAmountComponent } from '@app/ui/forms/controls/pickline-amount.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import type { SearchPreferences } from './tenant-on-boarding.api';

export type CriteriaForm = ReturnType<typeof criteriaForm>;

export const criteriaForm = (known: SearchPreferences) =>
  new FormGroup({
    pets_allowed: new FormControl(!!known.pets_allowed, { nonNullable: true }),
    priceRange: new FormGroup({ min: new FormControl(known.min_price || null), max: new FormControl(known.max_price) }),
    beds: new FormControl(NestoraPreferenceMapper.getBeds(known), { nonNullable: true }),
    baths: new FormControl(NestoraPreferenceMapper.getBaths(known), { nonNullable: true }),
  });

/** As the host keeps them. From now on the search is on. */
export function criteriaOf(form: CriteriaForm): Partial<SearchPreferences> {
  const { pets_allowed, priceRange, beds, baths } = form.getRawValue();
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
  imports: [
    ControlCheckboxComponent,
    ControlRadioGroupComponent,
    ControlRadioTagComponent,
    PicklineAmountComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './promo-rental-criteria.component.html',
  styles: `
    fieldset {
      margin: 0 0 var(--space-5);
      padding: 0;
      border: 0;
    }

    control-checkbox {
      margin-top: var(--space-5);
    }

    legend {
      margin-bottom: var(--space-2);
      padding: 0;
      color: var(--ink);
      font-weight: 600;
    }
  `,
})
export class PromoRentalCriteriaComponent {
  readonly form = input.required<CriteriaForm>();

  private readonly nestoraOptionService = inject(NestoraOptionService);
  protected readonly beds = this.nestoraOptionService.getBedOptions();
  protected readonly baths = this.nestoraOptionService.getBathOptions();
}
