/*
 * Names the home a record belongs to and works out where its card leads. Property and unit come in
 * as inputs, PropertyHelper makes the name of them, and the injected config makes routes of their
 * ids. A page changes the links by providing another PropertyDetailsInfoConfig, without touching
 * this component.
 */
import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  type TemplateRef,
  booleanAttribute,
  computed,
  contentChild,
  inject,
  input,
} from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { DetailsInfoModule } from '@app/ui/display/info/details/details-info.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import type { TooltipDirection } from '@app/ui/display/tooltip/tooltip-places';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { Property } from '../api/property';
import { PropertyHelper } from '../api/property.helper';
import { PropertyDetailsInfoConfig } from './property-details-info-config';

/** To which home a record belongs. A card tells more, and leads there. */
@Component({
  selector: 'property-details-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    DetailsInfoModule,
    NgTemplateOutlet,
    PermissionTooltipDirective,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
  ],
  templateUrl: './property-details-info.component.html',
})
export class PropertyDetailsInfoComponent {
  /**
   * Asks for these few fields only, so a small literal serves as well as a full Property. The
   * avatar may be missing altogether.
   */
  readonly property = input.required<Pick<Property, 'id' | 'name' | 'type' | 'fullAddress'> & Partial<Pick<Property, 'avatar'>>>();
  readonly unit = input<{ id: number | string; name: string } | null>();
  readonly tooltipDirection = input<TooltipDirection>('bottom');
  readonly showAction = input(true, { transform: booleanAttribute });

  protected readonly customAction = contentChild<TemplateRef<unknown>>('customAction');
  protected readonly right = { section: PermissionSection.Properties, action: PermissionAction.View };
  /**
   * The nearest provider wins; without one, the root default builds the usual property and unit
   * routes.
   */
  private readonly config = inject(PropertyDetailsInfoConfig);

  protected readonly name = computed(() => PropertyHelper.getName(this.property(), this.unit()?.name));
  /** Without one, an icon stands there. */
  protected readonly picture = computed(() => (this.property().avatar ? this.property() : null));
  protected readonly propertyLink = computed(() => this.config.propertyViewRoute(this.property().id));
  /**
   * Null without a unit, and also when a unit is given but the property isn't multi. Property 102
   * with unit 10203 leads to the unit's own route if the property has several units; for a house
   * just propertyLink remains.
   */
  protected readonly unitLink = computed(() => {
    const unit = this.unit();
    return unit && PropertyHelper.isMulti(this.property()) ? this.config.unitViewRoute(this.property().id, unit.id) : null;
  });
}
