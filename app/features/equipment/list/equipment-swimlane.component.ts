/*
 * Draws the lanes it is given, with the rows of each loaded separately. A lane's property, count
 * and filter become a title, a subtitle and a `load` function; `lane-rows` gets that function and
 * hands the equipment it loads to the cards. New lanes bring new functions, and so new rows.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { AlignType } from '@app/ui/forms/options/align-type.options';
import {
  SwimlaneComponent,
  SwimlaneListComponent,
  SwimlaneSubtitleDirective,
  SwimlaneTitleDirective,
} from '@app/ui/lists/swimlane/swimlane';
import { LaneRowsComponent, LaneRowsDirective, type LoadLane } from '@app/ui/patterns/list/lane-rows.component';
import { pluralForm } from '@app/ui/services/text/plural-form';
import type { Equipment } from '../api/equipment';
import { EquipmentApi } from '../api/equipment.api';
import { EquipmentCardsComponent } from './equipment-cards.component';
import type { EquipmentLane } from './equipment-lanes';
import { equipmentShown } from './equipment-shown';

/** A lane for each property, with its equipment. */
@Component({
  selector: 'equipment-swimlane',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    EquipmentCardsComponent,
    LaneRowsComponent,
    LaneRowsDirective,
    SwimlaneComponent,
    SwimlaneListComponent,
    SwimlaneSubtitleDirective,
    SwimlaneTitleDirective,
  ],
  template: `
    <swimlane-list>
      @for (lane of shown(); track lane.id) {
        <swimlane>
          <swimlane-title>{{ lane.title }}</swimlane-title>
          <swimlane-subtitle>{{ lane.subtitle }}</swimlane-subtitle>
          <lane-rows>
            <ng-template let-equipment [laneRows]="lane.load">
              <equipment-cards isSwimlane [align]="align()" [equipment]="equipment" />
            </ng-template>
          </lane-rows>
        </swimlane>
      }
    </swimlane-list>
  `,
})
export class EquipmentSwimlaneComponent {
  /** New ones after every change: their equipment loads anew then. */
  readonly lanes = input.required<readonly EquipmentLane[]>();
  /**
   * Passed on unchanged to the cards of every lane.
   */
  readonly align = input.required<AlignType>();

  private readonly equipmentApi = inject(EquipmentApi);
  /**
   * The id is what the template tracks lanes by. It is undefined for the lane without a property,
   * so there may be just one of those. That lane is titled "Unassigned", and a count of 3 gives
   * the subtitle "( 3 Equipments )".
   */
  protected readonly shown = computed(() =>
    this.lanes().map(({ property, count, filter }) => {
      // The filter is fixed to the lane here, and the caller supplies `custom` alone, so it can't
      // reach the equipment of another lane.
      const load: LoadLane<Equipment> = (custom) => this.equipmentApi.getList({ ...equipmentShown, filter, custom });
      return {
        id: property?.id,
        title: property?.name ?? $localize`Unassigned`,
        subtitle: `( ${count} ${pluralForm(count, { single: $localize`Equipment`, plural: $localize`Equipments` })} )`,
        load,
      };
    }),
  );
}
