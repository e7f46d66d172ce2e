/*
 * Lists the units of a property with their residents and whether each is let. ListPage holds the
 * list and calls the load function given to it, and the list-rows template draws what has come. On
 * narrower screens the styles move the residents to a second row below the name and let the status
 * span both.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { OccupancyStatusOptions } from '../../api/occupancy-status.options';
import { PropertyUnitRoute } from '../../api/property-route';
import { UnitApi } from '../../api/unit.api';
import { UnitResidentsPipe } from '../../shared/unit-residents.pipe';

/** Who lives where in a house. */
@Component({
  selector: 'property-unit-rows',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EStatusComponent, LinkTextDirective, ListPageModule, RouterLinkDirective, UnitResidentsPipe],
  template: `
    <list-rows [texts]="texts">
      <ng-template let-units [listRows]="list">
        <ul>
          @for (unit of units; track unit.id) {
            <li data-test="unit">
              <a link-text [routerLink]="link(propertyId(), unit.id)">{{ unit.name }}</a>
              <span data-test="residents">{{ unit | unitResidents }}</span>
              <e-status [options]="occupancyOptions" [status]="unit.is_rented ? 'occupied' : 'vacant'" />
            </li>
          }
        </ul>
      </ng-template>
    </list-rows>
  `,
  styles: `
    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: grid;
      grid-template-columns: minmax(60px, 1fr) 3fr auto;
      gap: var(--space-3);
      align-items: center;
      padding: var(--space-2) 0;
      border-top: 1px solid var(--line);
      overflow-wrap: anywhere;
    }

    /* Who lives there stands below the name of the unit. */
    @media (max-width: 1199.98px) {
      li {
        grid-template-columns: minmax(0, 1fr) auto;
        row-gap: 0;
      }

      a {
        justify-self: start;
      }

      span {
        grid-row: 2;
      }

      e-status {
        grid-row: 1 / 3;
        grid-column: 2;
      }
    }

    @media (max-width: 767.98px) {
      :host {
        display: block;
        padding-inline: var(--space-4);
      }
    }
  `,
})
export class PropertyUnitRowsComponent {
  /**
   * Comes as text and is used in two forms: as it is in the links to the units, and as a number in
   * the request's filter.
   */
  readonly propertyId = input.required<string>();

  private readonly unitApi = inject(UnitApi);
  /**
   * The template turns is_rented into the key 'occupied' or 'vacant', and both have to exist in
   * these options.
   */
  protected readonly occupancyOptions = OccupancyStatusOptions;
  /**
   * Holds the route function itself so that the template can call it with the property and unit
   * ids. It is called as a member of this component, so it must not rely on its own this.
   */
  protected readonly link = PropertyUnitRoute.View;
  /**
   * Wording for the states of the list, with separate texts for a property without units and for a
   * failed request.
   */
  protected readonly texts = {
    icon: 'ri-door-line',
    empty: $localize`No units added`,
    description: '',
    failed: $localize`The units could not be loaded`,
  };
  /**
   * Paging belongs to ListPage, which is given a size of 8 and told to append; the load function
   * sends neither on by itself.
   */
  protected readonly list = new ListPage({
    appends: true,
    take: 8,
    // The property id is read inside the function and not while the field is set up, because
    // Angular throws when a required input is read before it has a value. An id of "42" is sent as
    // the number 42. The fields are limited to what a row shows, so a row that needs more must ask
    // for it here. The custom value from ListPage is passed on unchanged.
    load: ({ custom }) =>
      this.unitApi.getList({
        custom,
        fields: { units: ['name', 'is_rented', 'residents'] },
        filter: { property: Number(this.propertyId()) },
      }),
  });
}
