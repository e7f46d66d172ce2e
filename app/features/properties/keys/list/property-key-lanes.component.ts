/*
 * Groups keys under the properties they belong to, with the name and the number of keys as the
 * heading of a lane. For a property it prepares a loader, which the lane's rows receive and which
 * asks PropertyKeyApi for that property's keys. The lanes are computed from the properties and the
 * filter, so a change of either makes new loaders.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { FiltersOf } from '@app/core/http/api-record';
import {
  SwimlaneComponent,
  SwimlaneListComponent,
  SwimlaneSubtitleDirective,
  SwimlaneTitleDirective,
} from '@app/ui/lists/swimlane/swimlane';
import { LaneRowsComponent, LaneRowsDirective, type LoadLane } from '@app/ui/patterns/list/lane-rows.component';
import type { AlignType } from '@app/ui/forms/options/align-type.options';
import { pluralForm } from '@app/ui/services/text/plural-form';
import type { Property } from '../../api/property';
import type { PropertyKey, PropertyKeyRecord } from '../../api/property-key';
import { PropertyKeyApi } from '../../api/property-key.api';
import { PropertySelectHelper } from '../../api/property-select.helper';
import { keysShown } from './keys-shown';
import { PropertyKeyCardsComponent } from './property-key-cards.component';

/** A lane for each property, with its keys. */
@Component({
  selector: 'property-key-lanes',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LaneRowsComponent,
    LaneRowsDirective,
    PropertyKeyCardsComponent,
    SwimlaneComponent,
    SwimlaneListComponent,
    SwimlaneSubtitleDirective,
    SwimlaneTitleDirective,
  ],
  template: `
    <swimlane-list>
      @for (lane of lanes(); track lane.property.id) {
        <swimlane>
          <swimlane-title>{{ lane.property.name }}</swimlane-title>
          <swimlane-subtitle>{{ lane.count }}</swimlane-subtitle>
          <lane-rows>
            <ng-template let-keys [laneRows]="lane.load">
              <property-key-cards isSwimlane [align]="align()" [keys]="keys" />
            </ng-template>
          </lane-rows>
        </swimlane>
      }
    </swimlane-list>
  `,
})
export class PropertyKeyLanesComponent {
  /** New ones after every change: their keys load anew then. */
  readonly properties = input.required<readonly Property[]>();
  readonly filter = input.required<FiltersOf<PropertyKeyRecord>>();
  readonly align = input.required<AlignType>();

  private readonly propertyKeyApi = inject(PropertyKeyApi);
  /**
   * Tracking by property id keeps a lane's elements when this runs again, though its `load` is a
   * new function then.
   */
  protected readonly lanes = computed(() =>
    this.properties().map((property) => {
      // The number comes with the property's meta and not from the loaded rows, so it can be shown
      // before them. A missing number counts as 0.
      const count = property.meta.keys_count ?? 0;
      // Joins the lane's property to the filter of the page. The cast goes through `unknown`, so
      // the compiler does not check that the result fits a key's filters.
      const filter = PropertySelectHelper.transformToRequest(property, this.filter()) as unknown as FiltersOf<PropertyKeyRecord>;
      // Keeps this lane's filter in its closure; what the caller passes as `custom` goes on to the
      // request unchanged.
      const load: LoadLane<PropertyKey> = (custom) => this.propertyKeyApi.getList({ ...keysShown, filter, custom });
      return { property, load, count: `( ${count} ${pluralForm(count, { single: $localize`Key`, plural: $localize`Keys` })} )` };
    }),
  );
}
