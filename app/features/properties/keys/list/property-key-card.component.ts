/*
 * Draws one property key as a card: a photo or key icon, the name as a link to the key's page, its
 * type, and a footer that tells where it belongs. All of it is computed from the `item` input, so
 * a new key object redraws the card, while one changed in place would not. The menu gets its
 * actions from PropertyKeyActionService, and the card itself emits nothing.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { PropertyKey } from '../../api/property-key';
import { propertyKeyTypeI18n } from '../../api/property-key-labels';
import { PropertyKeyRoute } from '../../api/property-route';
import { PropertyHelper } from '../../api/property.helper';
import { PropertyKeyActionService } from '../property-key-action.service';

@Component({
  selector: 'property-key-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, BadgeComponent, CardModule, MenuBtnIconDirective, RouterLinkDirective, ShortInfoAvatarComponent],
  template: `
    @let key = item();
    <card [align]="isList() ? 'horizontal' : 'column'" [attr.data-test]="key.keyname">
      <card-header-right>
        <action-menu [actions]="actions()"><button menuBtnIcon type="button"></button></action-menu>
      </card-header-right>
      <card-avatar><short-info-avatar icon="ri-key-2-line" [item]="photo()" [size]="isList() ? 'lg' : 'xl'" /></card-avatar>
      <card-title>
        <a cardLink data-test="view-key-btn" [routerLink]="link()">{{ key.keyname }}</a>
      </card-title>
      <card-description data-test="key-type">{{ type() }}</card-description>
      @if (!key.property || place()) {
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
export class PropertyKeyCardComponent {
  readonly item = input.required<PropertyKey>();
  /** Then its property stands above the lane. */
  readonly isSwimlane = input(false, { transform: booleanAttribute });
  /**
   * Lays the card out horizontally with a smaller photo; otherwise it stands as a column.
   */
  readonly isList = input(false, { transform: booleanAttribute });

  private readonly propertyKeyActionService = inject(PropertyKeyActionService);
  /**
   * Computed from the key, so a key that gains or loses its property gets a fresh menu along with
   * the new object.
   */
  protected readonly actions = computed(() => this.propertyKeyActionService.actionsFor(this.item()));
  /**
   * The spread copies `keyname` to `name` for the avatar. Without a picture it is null, and the
   * template passes the key icon beside it.
   */
  protected readonly photo = computed(() => (this.item().avatar ? { ...this.item(), name: this.item().keyname } : null));
  protected readonly link = computed(() => PropertyKeyRoute.View(this.item().id));
  protected readonly type = computed(() => propertyKeyTypeI18n[this.item().type]);
  /**
   * Empty text does not by itself mean unassigned. With a property but no text the template drops
   * the footer; without both it says Unassigned.
   */
  protected readonly place = computed(() => {
    const { property, unit } = this.item();
    // A key may belong to a property without a unit, hence the optional unit name.
    return PropertyHelper.getSwimlaneName(this.isSwimlane(), property, unit?.name);
  });
}
