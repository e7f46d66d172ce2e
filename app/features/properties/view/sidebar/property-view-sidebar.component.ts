/*
 * Prepares what the sidebar template of a property reads: label tables, status options, the link
 * to the units, and two values derived from the property input. Imported constants are repeated as
 * fields because an Angular template can't reach the imports of its module. The class itself
 * requests and changes nothing; the derived values follow the input.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UnitLeasesComponent } from '@app/features/leases/pickers/unit-leases.component';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { PercentagePipe } from '@app/ui/services/text/percentage.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { OccupancyStatusOptions } from '../../api/occupancy-status.options';
import type { Property } from '../../api/property';
import { PropertyManagementStatusLabels, PropertyTypeLabels } from '../../api/property-labels';
import { PropertyUnitRoute } from '../../api/property-route';
import { OccupancyStatus } from '../../api/property-terms';
import { PropertyHelper } from '../../api/property.helper';
import { PropertySidebarImageComponent } from './property-sidebar-image.component';
import { PropertySidebarTeamComponent } from './property-sidebar-team.component';

@Component({
  selector: 'property-view-sidebar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    EStatusComponent,
    LinkTextDirective,
    PanelPieceDirective,
    PercentagePipe,
    PropertySidebarImageComponent,
    PropertySidebarTeamComponent,
    RouterLinkDirective,
    UnitLeasesComponent,
  ],
  templateUrl: './property-view-sidebar.component.html',
})
export class PropertyViewSidebarComponent {
  readonly property = input.required<Property>();

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly propertyOccupancyEStatus = OccupancyStatusOptions;
  protected readonly typeLabels = PropertyTypeLabels;
  protected readonly statusLabels = PropertyManagementStatusLabels;
  protected readonly unitsLink = PropertyUnitRoute.List;
  /**
   * Being computed, the answer is worked out once for a property and worked out again when the
   * input changes.
   */
  protected readonly isMulti = computed(() => PropertyHelper.isMulti(this.property()));
  /**
   * One occupied unit is enough: a count of 1 gives Occupied however many units there are, and 0
   * gives Vacant. Partial occupancy can't be told from this value. `meta` is read without a guard,
   * so the property handed in has to carry it.
   */
  protected readonly occupancy = computed(() =>
    this.property().meta.occupied_units_count > 0 ? OccupancyStatus.Occupied : OccupancyStatus.Vacant,
  );
}
