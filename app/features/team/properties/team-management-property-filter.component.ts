/*
 * Wraps the filter of a list so that the team members in the store become the options of its
 * user_id field. The list and the members are both read as signals, so a change to either gives
 * the template a new filter object.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import { FilterComponent, type FilteredList } from '@app/ui/patterns/list/filter/filter.component';
import { TeamManagementState } from '../team-management.state';

/** Offers the members of the team, if there are any. */
@Component({
  selector: 'team-management-property-filter',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FilterComponent],
  template: `<filter [list]="offered()" />`,
})
export class TeamManagementPropertyFilterComponent {
  readonly list = input.required<FilteredList>();

  private readonly members = storeWith(TeamManagementState).selectSignal(TeamManagementState.members);
  protected readonly offered = computed((): FilteredList => {
    const { filter, form } = this.list();
    // The address holds texts.
    const options = this.members().map(({ id, name }) => ({ key: String(id), value: name }));
    // Without members no field is offered. Member 3, Nina Castillo, becomes { key: '3', value:
    // 'Nina Castillo' }.
    const fields: FilteredList['filter']['fields'] = options.length ? { user_id: { ...filter.fields['user_id'], options } } : {};
    // clearFilter is wrapped, so that it runs on the list itself and keeps its `this`.
    return { form, filter: { ...filter, searchKey: filter.searchKey, fields }, clearFilter: () => this.list().clearFilter() };
  });
}
