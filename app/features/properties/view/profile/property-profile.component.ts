/*
 * Prepares what the profile of a property needs: its facts, its amenities, whether it has several
 * units, and the link and rights for adding a unit and seeing money. All of it is derived from the
 * one property input, and nothing is loaded here; the charts and unit rows it imports take care of
 * their own data. The template combines these values with the panels.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { PermissionIfDirective } from '@app/ui/permissions/permission-if.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { Property } from '../../api/property';
import { PropertyManagementStatusLabels } from '../../api/property-labels';
import { PropertyUnitRoute } from '../../api/property-route';
import { PropertyHelper } from '../../api/property.helper';
import { HomePapersComponent } from '../panels/home-papers.component';
import { UnitFactsComponent } from '../panels/unit-facts.component';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { UnitPanelViewDetailsComponent } from '../panels/unit-panel-view-details.component';
import { UnitProfileFeaturesComponent } from '../panels/unit-profile-features.component';
import { PropertyChartFinancialComponent } from './property-chart-financial.component';
import { PropertyChartUnitsComponent } from './property-chart-units.component';
import { PropertyUnitRowsComponent } from './property-unit-rows.component';

/**
 * The required property must be complete, since its parts are handed to helpers that accept a
 * whole property.
 */
@Component({
  selector: 'property-profile',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FactsComponent,
    HomePapersComponent,
    LinkAddDirective,
    NgTemplateOutlet,
    PanelMainPlaceholderComponent,
    PanelPieceDirective,
    PermissionIfDirective,
    PermissionTooltipDirective,
    PropertyChartFinancialComponent,
    PropertyChartUnitsComponent,
    PropertyUnitRowsComponent,
    RouterLinkDirective,
    UnitFactsComponent,
    UnitPanelViewDetailsComponent,
    UnitProfileFeaturesComponent,
    ViewSectionComponent,
  ],
  templateUrl: './property-profile.component.html',
})
export class PropertyProfileComponent {
  readonly property = input.required<Property>();

  /**
   * Used in facts, where it decides whether the status is listed.
   */
  private readonly isMobile = inject(MediaService).isMobile;
  /**
   * Kept apart from the unit's features, which have their own panel and their own helper method.
   */
  protected readonly amenities = computed(() => PropertyHelper.getAmenities(this.property()));
  /**
   * Uses the same helper as the owners' page, so both agree on what counts as a property with
   * several units.
   */
  protected readonly isMulti = computed(() => PropertyHelper.isMulti(this.property()));
  /**
   * Computed, because the route contains the property's id and has to change when another property
   * is shown in the same component.
   */
  protected readonly addLink = computed(() => PropertyUnitRoute.Add(this.property().id));
  /**
   * Seeing financial figures is a right of the accounting section, so being allowed to view
   * properties is not enough for it.
   */
  protected readonly moneyRight = { section: PermissionSection.Accounting, action: PermissionAction.View };
  /**
   * Adding a unit asks for the right to create, while the edit buttons of the panels ask for the
   * right to edit; a user may hold one without the other.
   */
  protected readonly addRight = { section: PermissionSection.Properties, action: PermissionAction.Create };

  /**
   * The status is marked as shown on mobile only, whereas year and MLS number carry no such
   * condition. Year and MLS number are passed on unformatted, so an unset one reaches the facts
   * component as it is.
   */
  protected readonly facts = computed((): Fact[] => {
    const { year, mls, property_status } = this.property();
    return [
      { label: $localize`Status`, value: PropertyManagementStatusLabels[property_status], isShown: this.isMobile(), test: 'status' },
      { label: $localize`Year built`, value: year, test: 'year' },
      { label: $localize`MLS number`, value: mls, test: 'mls' },
    ];
  });
}
