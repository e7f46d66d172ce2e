/*
 * Draws a swimlane for each lane and leaves the look of the rows to whoever uses it. The directive
 * sits on an `ng-template` in the content and carries both the lanes and that template. The
 * component finds the directive there, hands the `load` of each lane to `lane-rows`, and renders
 * the template with the rows it gets back.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, Directive, TemplateRef, contentChild, inject, input } from '@angular/core';
import {
  SwimlaneComponent,
  SwimlaneListComponent,
  SwimlaneSubtitleDirective,
  SwimlaneTitleDirective,
} from '@app/ui/lists/swimlane/swimlane';
import { LaneRowsComponent, LaneRowsDirective } from '@app/ui/patterns/list/lane-rows.component';
import type { PropertyLane } from './property-lanes.service';

/** Draws the rows of each lane. */
@Directive({ selector: 'ng-template[propertyLanes]' })
export class PropertyLanesDirective<Row> {
  readonly propertyLanes = input.required<readonly PropertyLane<Row>[]>();
  /**
   * The selector matches only an `ng-template`, so there is a template to inject.
   */
  readonly template = inject<TemplateRef<{ $implicit: readonly Row[] }>>(TemplateRef);

  /**
   * For the type check of templates: it ties the type of `let-items` to the rows of the lanes that
   * were bound. Angular reads the signature and doesn't call it.
   */
  static ngTemplateContextGuard<Row>(
    _directive: PropertyLanesDirective<Row>,
    _context: unknown,
  ): _context is { $implicit: readonly Row[] } {
    return true;
  }
}

/** A lane for each property: `<property-lanes><ng-template let-keys [propertyLanes]="lanes">…</ng-template></property-lanes>`. */
@Component({
  selector: 'property-lanes',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LaneRowsComponent,
    LaneRowsDirective,
    NgTemplateOutlet,
    SwimlaneComponent,
    SwimlaneListComponent,
    SwimlaneSubtitleDirective,
    SwimlaneTitleDirective,
  ],
  template: `
    <swimlane-list>
      @for (lane of rows().propertyLanes(); track lane.id) {
        <swimlane>
          <swimlane-title>{{ lane.title }}</swimlane-title>
          <swimlane-subtitle>{{ lane.subtitle }}</swimlane-subtitle>
          <lane-rows>
            <ng-template let-items [laneRows]="lane.load">
              <ng-container [ngTemplateOutlet]="rows().template" [ngTemplateOutletContext]="{ $implicit: items }" />
            </ng-template>
          </lane-rows>
        </swimlane>
      }
    </swimlane-list>
  `,
})
export class PropertyLanesComponent<Row> {
  /**
   * Reading it throws when the content has no template with `propertyLanes`.
   */
  protected readonly rows = contentChild.required<PropertyLanesDirective<Row>>(PropertyLanesDirective);
}
