/*
 * Places the search field of the member list, bound to the `q` control of the form it is given.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormControl, FormGroup } from '@angular/forms';
import { FilterSearchComponent } from '@app/ui/patterns/list/filter/filter-search.component';

@Component({
  selector: 'team-management-member-filter',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FilterSearchComponent],
  template: `<filter-search [control]="mainForm().controls['q']!" />`,
  styles: `
    :host {
      display: block;
      margin-bottom: var(--space-4);
    }
  `,
})
export class TeamManagementMemberFilterComponent {
  /**
   * Must hold a control named `q`. The template asserts that it exists, and the list reads the
   * search text under the same key.
   */
  readonly mainForm = input.required<FormGroup<Record<string, FormControl<unknown>>>>();
}
