/*
 * Backs the side panel of a unit page with the unit's status options, type labels, a link to its
 * property and the viewport state. The unit comes in from the page; only the link is derived from
 * it.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UnitLeasesComponent } from '@app/features/leases/pickers/unit-leases.component';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { OccupancyStatusOptions } from '../../api/occupancy-status.options';
import { PropertyRoute } from '../../api/property-route';
import type { Unit } from '../../api/unit';
import { UnitTypeLabels } from '../../api/unit-labels';
import { UnitSidebarImageComponent } from './unit-sidebar-image.component';

@Component({
  selector: 'unit-sidebar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EStatusComponent, LinkTextDirective, RouterLinkDirective, UnitLeasesComponent, UnitSidebarImageComponent],
  templateUrl: './unit-sidebar.component.html',
})
export class UnitSidebarComponent {
  readonly unit = input.required<Unit>();

  /**
   * Takes over the member of the media service as it is, so the component keeps no viewport state
   * of its own.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly occupancyOptions = OccupancyStatusOptions;
  protected readonly typeLabels = UnitTypeLabels;
  /**
   * Reads the nested property, so the unit must have been loaded with `property` included.
   */
  protected readonly propertyLink = computed(() => PropertyRoute.View(this.unit().property.id));
}
