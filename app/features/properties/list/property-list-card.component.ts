/*
 * Shows one property as a card, with its figures, shortcuts and menu. It receives the finished
 * record and loads nothing. Its remaining members are constants, link builders and one computed
 * flag, put on the class because a template can reach just what its component exposes.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { CardModule } from '@app/ui/display/cards/card.module';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { AvatarUrlPipe } from '@app/ui/services/media/avatar-url.pipe';
import { ImageSize } from '@app/ui/services/media/image-size';
import { PercentagePipe } from '@app/ui/services/text/percentage.pipe';
import { PropertyActionComponent } from '../actions/property-action.component';
import type { Property } from '../api/property';
import { PropertyRoute, PropertyUnitRoute } from '../api/property-route';
import { PropertyHelper } from '../api/property.helper';
import { countUnits } from '../shared/unit-texts';
import { PropertyShortcutsComponent } from './property-shortcuts.component';

@Component({
  selector: 'property-list-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarUrlPipe,
    BadgeComponent,
    CardModule,
    CurrencyFormatPipe,
    LinkTextDirective,
    MenuBtnIconDirective,
    PercentagePipe,
    PropertyActionComponent,
    PropertyShortcutsComponent,
    RouterLinkDirective,
  ],
  templateUrl: './property-list-card.component.html',
  styles: `
    :host {
      display: grid;
    }

    .figures {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-1) var(--space-2);
      align-items: center;
      justify-content: space-between;
      white-space: nowrap;
    }

    b {
      color: var(--ink);
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class PropertyListCardComponent {
  /**
   * Has to come with its meta, since the unit counts are read from there. PropertyListComponent
   * names the fields it asks for in `shown`.
   */
  readonly item = input.required<Property>();

  protected readonly photoSize = ImageSize.Preview;
  /**
   * The shared function itself, not its result: the template calls it with a property, so the
   * wording stays the same as in the table.
   */
  protected readonly countUnits = countUnits;
  /**
   * Computed, so that the template can ask repeatedly while the helper runs again just for a new
   * item.
   */
  protected readonly isMulti = computed(() => PropertyHelper.isMulti(this.item()));
  /**
   * The bare path of the units list. It names no property, so the link has to carry that
   * separately, as `unitsOf` does in PropertyListComponent.
   */
  protected readonly unitsLink = PropertyUnitRoute.List;
  /**
   * A function of the id, because the route is built for each property.
   */
  protected readonly viewLink = (id: string) => PropertyRoute.View(id);
}
