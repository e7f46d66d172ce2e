/*
 * Presents one unit as a card. The unit comes in through a single required input, and the link,
 * type label and room texts are derived from it as computed signals, so a new unit refreshes them
 * together. The link and room texts come from the shared unit helpers that the list page also uses
 * for its columns, which keeps cards and rows worded alike.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { MeasurementPipe } from '../../api/measurement.pipe';
import { OccupancyStatusOptions } from '../../api/occupancy-status.options';
import type { Unit } from '../../api/unit';
import { UnitTypeLabels } from '../../api/unit-labels';
import { PropertyNamePipe } from '../../pickers/property-name.pipe';
import { UnitActionComponent } from '../actions/unit-action.component';
import { UnitCardAddressComponent } from './unit-card-address.component';
import { UnitResidentsPipe } from '../../shared/unit-residents.pipe';
import { bathroomsOf, bedroomsOf, unitLink } from '../../shared/unit-texts';

@Component({
  selector: 'unit-list-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CardModule,
    CurrencyFormatPipe,
    EStatusComponent,
    MeasurementPipe,
    MenuBtnIconDirective,
    PropertyNamePipe,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
    UnitActionComponent,
    UnitCardAddressComponent,
    UnitResidentsPipe,
  ],
  templateUrl: './unit-list-card.component.html',
  styles: `
    :host {
      display: grid;
    }

    .figures {
      display: grid;
      grid-template-columns: 1fr auto;
      gap: 2px var(--space-3);
      text-align: start;
    }

    small {
      grid-column: 1 / -1;
      min-height: 20px;
      color: var(--muted);

      span + span::before {
        margin: 0 var(--space-1);
        content: '·';
      }
    }
  `,
})
export class UnitListCardComponent {
  readonly item = input.required<Unit>();

  /**
   * Held on the class because a template can reach only members of its component, not imported
   * constants.
   */
  protected readonly occupancyOptions = OccupancyStatusOptions;
  /**
   * Reads the required input, so it can run only once the parent has bound `item`; being computed,
   * it runs again only after the unit changes.
   */
  protected readonly link = computed(() => unitLink(this.item()));
  /**
   * Looks the label up by the unit's type, so a new type needs an entry in `UnitTypeLabels` too.
   */
  protected readonly type = computed(() => UnitTypeLabels[this.item().type]);
  protected readonly bedrooms = computed(() => bedroomsOf(this.item()));
  protected readonly bathrooms = computed(() => bathroomsOf(this.item()));
}
