/*
 * Groups tenants by property, one swimlane for each lane passed in. A lane brings its title and
 * count ready made and a load function for its tenants; lane-rows takes that function and hands
 * the tenants to the inner template, which draws the contact cards with the shared book.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import {
  SwimlaneComponent,
  SwimlaneListComponent,
  SwimlaneSubtitleDirective,
  SwimlaneTitleDirective,
} from '@app/ui/lists/swimlane/swimlane';
import { LaneRowsComponent, LaneRowsDirective, type LoadLane } from '@app/ui/patterns/list/lane-rows.component';
import { pluralForm } from '@app/ui/services/text/plural-form';
import type { UserClientItem } from '../../contact/api/user-client';
import { ContactCardsComponent } from '../../contact/shared/list/contact-cards.component';
import type { ContactListBook } from '../../contact/shared/list/contact-list';

/** The tenants of one property. */
export interface TenantLane {
  /**
   * Also the key by which the list tracks lanes, so it must differ between them.
   */
  propertyId: string;
  title: string;
  /**
   * Shown in the subtitle as given, not counted from the loaded cards, so the two need not agree.
   */
  count: number;
  load: LoadLane<UserClientItem>;
}

@Component({
  selector: 'tenant-list-swimlane',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ContactCardsComponent,
    LaneRowsComponent,
    LaneRowsDirective,
    SwimlaneComponent,
    SwimlaneListComponent,
    SwimlaneSubtitleDirective,
    SwimlaneTitleDirective,
  ],
  template: `
    <swimlane-list>
      @for (lane of lanes(); track lane.propertyId) {
        <swimlane>
          <swimlane-title>{{ lane.title }}</swimlane-title>
          <swimlane-subtitle>( {{ lane.count }} {{ nounFor(lane.count) }} )</swimlane-subtitle>
          <lane-rows>
            <ng-template let-tenants [laneRows]="lane.load">
              <contact-cards [book]="book()" [contacts]="tenants" [isRows]="isRows()" />
            </ng-template>
          </lane-rows>
        </swimlane>
      }
    </swimlane-list>
  `,
})
export class TenantListSwimlaneComponent {
  readonly lanes = input.required<readonly TenantLane[]>();
  readonly book = input.required<ContactListBook>();
  readonly isRows = input(false, { transform: booleanAttribute });

  /**
   * Picks the noun for the count in the subtitle: 6 gives Tenants, as in ( 6 Tenants ).
   */
  protected readonly nounFor = (count: number) => pluralForm(count, { single: $localize`Tenant`, plural: $localize`Tenants` });
}
