/*
 * Shows assignable cards as one flat list or grouped in lanes by property, whichever the rows turn
 * out to be. The rows go through `lanesIn`: lanes are handed to `property-lanes`, whose template
 * draws the cards of each one, and plain items go straight to the cards. Both branches pass on the
 * same `align` and `tell`.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { AlignType } from '@app/ui/forms/options/align-type.options';
import { type Assignable, type AssignableCard, AssignableCardsComponent } from './assignable-cards.component';
import { PropertyLanesComponent, PropertyLanesDirective } from './property-lanes.component';
import { type PropertyLane, lanesIn } from './property-lanes.service';

/** Of a list of keys or equipment, which may stand in lanes of their properties. */
@Component({
  selector: 'assignable-rows',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AssignableCardsComponent, PropertyLanesComponent, PropertyLanesDirective],
  template: `
    @if (lanes(); as lanes) {
      <property-lanes>
        <ng-template let-items [propertyLanes]="lanes">
          <assignable-cards isSwimlane [align]="align()" [items]="items" [tell]="tell()" />
        </ng-template>
      </property-lanes>
    } @else {
      <assignable-cards [align]="align()" [items]="items()" [tell]="tell()" />
    }
  `,
})
export class AssignableRowsComponent<Item extends Assignable> {
  readonly rows = input.required<readonly (Item | PropertyLane<Item>)[]>();
  readonly tell = input.required<(item: Item) => AssignableCard>();
  readonly align = input.required<AlignType>();

  /**
   * One plain row is enough to make this undefined. An empty list still counts as lanes, because
   * `every` holds for no rows.
   */
  protected readonly lanes = computed(() => lanesIn(this.rows()));
  /**
   * The cast checks nothing at run time. It holds because the template reads this only where
   * `lanes` is undefined.
   */
  protected readonly items = computed(() => this.rows() as readonly Item[]);
}
