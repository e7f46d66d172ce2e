/*
 * Shows one piece of equipment as a card, with its photo or icon, brand, category, place and
 * action menu. What the template shows is computed from the inputs, so a new item brings menu,
 * link and texts up to date together. The names, icon and actions come from shared helpers and
 * services, and the card changes nothing by itself.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { Equipment } from '../api/equipment';
import { EquipmentCategoryService } from '../api/equipment-category.service';
import { equipmentIcon } from '../api/equipment-labels';
import { EquipmentRoute } from '../api/equipment-route';
import { EquipmentActionService } from '../equipment-action.service';

@Component({
  selector: 'equipment-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, BadgeComponent, CardModule, MenuBtnIconDirective, RouterLinkDirective, ShortInfoAvatarComponent],
  template: `
    <card [align]="isList() ? 'horizontal' : 'column'">
      <card-header-right>
        <action-menu [actions]="actions()"><button menuBtnIcon type="button"></button></action-menu>
      </card-header-right>
      <card-avatar><short-info-avatar [icon]="icon()" [item]="photo()" [size]="isList() ? 'lg' : 'xl'" /></card-avatar>
      <card-title>
        <a cardLink data-test="view-equipment" [routerLink]="link()">{{ item().make }}</a>
      </card-title>
      <card-description data-test="category">{{ category() }}</card-description>
      @if (!item().property || place()) {
        <card-footer data-test="property-info">
          @if (place()) {
            <badge color="info">{{ place() }}</badge>
          } @else {
            <span class="unassigned" i18n>Unassigned</span>
          }
        </card-footer>
      }
    </card>
  `,
  styles: `
    :host {
      display: grid;
    }

    .unassigned {
      color: var(--muted);
    }
  `,
})
export class EquipmentCardComponent {
  readonly item = input.required<Equipment>();
  /** Then its property stands above the lane. */
  readonly isSwimlane = input(false, { transform: booleanAttribute });
  /**
   * Switches the card to a horizontal layout with a smaller avatar. Through booleanAttribute the
   * bare attribute counts as true.
   */
  readonly isList = input(false, { transform: booleanAttribute });

  private readonly equipmentActionService = inject(EquipmentActionService);
  private readonly equipmentCategoryService = inject(EquipmentCategoryService);
  /**
   * Built again when the item changes, so equipment that has just gained or lost its property gets
   * the entries that fit.
   */
  protected readonly actions = computed(() => this.equipmentActionService.actionsFor(this.item()));
  /**
   * Null without an avatar, which leaves the icon as the picture. Otherwise the record is copied
   * with its brand as name, since equipment has no name of its own.
   */
  protected readonly photo = computed(() => (this.item().avatar ? { ...this.item(), name: this.item().make } : null));
  protected readonly icon = computed(() => equipmentIcon(this.item().category_id));
  protected readonly link = computed(() => EquipmentRoute.View(this.item().id));
  protected readonly category = computed(() => this.equipmentCategoryService.getFullCategoryName(this.item().category_id));
  /**
   * The lane flag goes to the helper because a lane already shows the property. If the result is
   * empty, the footer says "Unassigned" for an item without a property and is left out for one
   * that has a property, so the latter is never called unassigned.
   */
  protected readonly place = computed(() => {
    const { property, unit } = this.item();
    return PropertyHelper.getSwimlaneName(this.isSwimlane(), property, unit?.name);
  });
}
