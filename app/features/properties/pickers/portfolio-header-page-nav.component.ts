/*
 * Gives the lists of the portfolio one common header, with the same page links on each, while the
 * host supplies just the title.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { EquipmentRoute } from '@app/features/equipment/api/equipment-route';
import { HeaderPageNavComponent } from '@app/shell/sidebar/header-page-nav.component';
import { PropertyKeyRoute, PropertyRoute, PropertyUnitRoute } from '../api/property-route';

/** The title of a list of the portfolio: `<portfolio-header-page-nav listHeading title="Units" />`. */
@Component({
  selector: 'portfolio-header-page-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageNavComponent],
  template: '<header-page-nav [pages]="pages" [title]="title()" />',
})
export class PortfolioHeaderPageNavComponent {
  readonly title = input.required<string>();

  /**
   * Labels are translated once, when the component is created. Inspections has a literal path
   * instead of a route constant, so a change of that URL has to be repeated here.
   */
  protected readonly pages = [
    { label: $localize`Properties`, route: PropertyRoute.List },
    { label: $localize`Units`, route: PropertyUnitRoute.List },
    { label: $localize`Keys`, route: PropertyKeyRoute.List },
    { label: $localize`Equipment`, route: EquipmentRoute.List },
    { label: $localize`Inspections`, route: '/inspection' },
  ];
}
