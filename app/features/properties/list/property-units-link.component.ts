/*
 * Shows how many units a property has, as a link to the unit list filtered by that property or as
 * plain text. Both branches of the template print the same computed text, and isMulti decides the
 * wording as well as whether a link is possible.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { pluralForm } from '@app/ui/services/text/plural-form';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { Property } from '../api/property';
import { PropertyUnitRoute } from '../api/property-route';
import { PropertyHelper } from '../api/property.helper';

/** How many units there are. It leads to several, except on phones, where it would be too small to hit. */
@Component({
  selector: 'property-units-link',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkTextDirective, RouterLinkDirective],
  template: `
    @if (isMulti() && !isMobile()) {
      <a link-text [queryParams]="{ property: property().id }" [routerLink]="unitsLink">{{ text() }}</a>
    } @else {
      {{ text() }}
    }
  `,
  host: { 'data-test': 'unit-label' },
  styles: ':host { white-space: nowrap; }',
})
export class PropertyUnitsLinkComponent {
  readonly property = input.required<Property>();

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly unitsLink = PropertyUnitRoute.List;
  protected readonly isMulti = computed(() => PropertyHelper.isMulti(this.property()));
  /**
   * The wording follows isMulti, not the count: a property with several units and a units_count of
   * 12 reads "12 Units", while a single one reads "Single unit" whatever number its meta holds.
   */
  protected readonly text = computed(() => {
    const { units_count: count } = this.property().meta;
    if (!this.isMulti()) return $localize`Single unit`;
    return `${count} ${pluralForm(count, { single: $localize`Unit`, plural: $localize`Units` })}`;
  });
}
