/*
 * Lists the properties, twenty at a time, with the names of the members assigned to each, and lets
 * the user change who has access. The filter goes to the property API with each load, while the
 * members come from the team store. After an edit the answer is written into the store and the
 * list is loaded again, so that the members and the rows tell the same about an assignment.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import type { Property, PropertyRecord } from '@app/features/properties/api/property';
import { PropertyApi } from '@app/features/properties/api/property.api';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { RowButtonComponent } from '@app/ui/patterns/table/row-button.component';
import { TeamManagementActionService } from '../api/team-management-action.service';
import { TeamManagementLayoutComponent } from '../frame/team-management-layout.component';
import { teamPropertyFilter } from '../team-management.filters';
import { SetTeamMembers, TeamManagementState } from '../team-management.state';
import { TeamManagementPropertyFilterComponent } from './team-management-property-filter.component';

/** The properties and who works with each. */
@Component({
  selector: 'team-management-property',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, TeamManagementLayoutComponent, TeamManagementPropertyFilterComponent],
  template: `
    <team-management-layout>
      <team-management-property-filter [list]="list" />
      <list-rows [list]="list" [texts]="texts" />
    </team-management-layout>
  `,
})
export class TeamManagementPropertyComponent {
  private readonly notifyService = inject(NotifyService);
  private readonly propertyApi = inject(PropertyApi);
  private readonly store = storeWith(TeamManagementState);
  private readonly teamManagementActionService = inject(TeamManagementActionService);

  protected readonly texts = {
    icon: 'ri-building-line',
    empty: $localize`No properties yet`,
    description: $localize`Add a property first: here you say who of your team works with it.`,
    failed: $localize`The properties could not be loaded`,
  };
  protected readonly list = new ListPage<Property, PropertyRecord>({
    filter: teamPropertyFilter,
    take: 20,
    load: ({ filter, custom }) => {
      // The filter calls the text q, the API calls it search, and an empty one is left out. With
      // q=garden and user_id=3 the request gets search 'garden', user_id and display 'all'.
      const { q: search, ...others } = filter as typeof filter & { q?: string };
      return this.propertyApi.getItems({
        fields: { property: ['name', 'fullAddress'], user: ['name'] },
        include: ['assignedAdmins'],
        filter: { ...others, display: 'all', ...(search && { search }) },
        custom,
      });
    },
    table: {
      columns: [
        { title: $localize`Property`, text: ({ name }) => name, note: ({ fullAddress }) => fullAddress },
        {
          title: $localize`Team members`,
          key: 'assigned',
          // A record without assignedAdmins counts as one with an empty list. Joining no names
          // gives an empty text, which falls through to "Nobody".
          text: ({ assignedAdmins = [] }) => assignedAdmins.map(({ name }) => name).join(', ') || $localize`Nobody`,
        },
        {
          title: $localize`Access`,
          cell: drawnBy(RowButtonComponent, (property: Property) => ({
            action: { label: $localize`Edit access`, run: () => this.edit(property) },
          })),
          width: '150px',
          card: 'corner',
        },
      ],
    },
  });

  /**
   * Store, message and list are left alone when editProperty answers with nothing.
   */
  private async edit(property: Property): Promise<void> {
    const members = this.store.selectSnapshot(TeamManagementState.members);
    const saved = await this.teamManagementActionService.editProperty(property, members);
    if (!saved) return;
    // allowedProperties holds numbers and is compared strictly, so the id has to be a number too.
    const id = Number(property.id);
    const withAccess = members.map((member) => {
      // The id is taken out first and added again only for those among the saved admins, so it
      // can't be there twice. For property 2, [1, 2] becomes [1], and then [1, 2] with access or
      // [1] without.
      const others = member.allowedProperties.filter((other) => other !== id);
      return { ...member, allowedProperties: saved.admins.some((admin) => admin.id === member.id) ? [...others, id] : others };
    });
    this.store.dispatch(new SetTeamMembers(withAccess));
    this.notifyService.success($localize`Changes have been saved`);
    // The rows carry their own assignedAdmins, which the store doesn't reach, so they are fetched
    // again.
    this.list.reload();
  }
}
