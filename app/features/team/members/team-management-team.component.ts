/*
 * Shows the team page: the invite button in the header, the search field, the card of the
 * signed-in user and a card for each listed member. Members come from the store, `ListPage` holds
 * the search form, and `find` narrows the members down in the browser. When nothing is listed, a
 * placeholder tells a search without hits from a team without members. Actions on members go
 * through `TeamMemberActionService`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { type ListAnswer, ListPage } from '@app/ui/patterns/list/list-page';
import { toPlain } from '@app/ui/services/text/to-plain';
import { map } from 'rxjs';
import type { TeamMember } from '../api/team-member';
import { TeamManagementLayoutComponent } from '../frame/team-management-layout.component';
import { teamMemberFilter } from '../team-management.filters';
import { TeamManagementState } from '../team-management.state';
import { TeamManagementAdminCardComponent } from './team-management-admin-card.component';
import { TeamManagementMemberCardComponent } from './team-management-member-card.component';
import { TeamManagementMemberFilterComponent } from './team-management-member-filter.component';
import { TeamMemberActionService } from './team-member-action.service';

/** The members and what each may do. */
@Component({
  selector: 'team-management-team',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    TeamManagementAdminCardComponent,
    TeamManagementLayoutComponent,
    TeamManagementMemberCardComponent,
    TeamManagementMemberFilterComponent,
  ],
  template: `
    <team-management-layout>
      <button btn data-test="invite" i18n icon="ri-user-add-line" teamHeader type="button" (click)="service.invite()">
        Invite team member
      </button>
      @if (list.items()?.length || list.isFiltered()) {
        <team-management-member-filter [mainForm]="list.form" />
      }
      <div class="card-grid">
        @if (!list.isFiltered()) {
          <team-management-admin-card />
        }
        @for (member of list.items(); track member.id) {
          <team-management-member-card [item]="member" />
        }
      </div>
      @if (!list.items()?.length) {
        @if (list.isFiltered()) {
          <placeholder icon="ri-search-line">
            <placeholder-title i18n>Nothing found</placeholder-title>
            <placeholder-actions>
              <button btn-default i18n type="button" (click)="list.clearFilter()">Clear filters</button>
            </placeholder-actions>
          </placeholder>
        } @else {
          <placeholder icon="ri-team-line">
            <placeholder-title i18n>You work alone so far</placeholder-title>
            <placeholder-description i18n>Invite colleagues, and decide what they see and do.</placeholder-description>
          </placeholder>
        }
      }
    </team-management-layout>
  `,
  styles: `
    placeholder {
      margin-top: var(--space-4);
    }
  `,
})
export class TeamManagementTeamComponent {
  /**
   * Stands before `list`, whose `load` reads it, so it is set even if loading starts while the
   * list is being constructed.
   */
  private readonly members$ = storeWith(TeamManagementState).select(TeamManagementState.members);

  protected readonly service = inject(TeamMemberActionService);
  /**
   * The search field stays visible while a filter is on, even with no hits, since the user must be
   * able to change the search. The card of the signed-in user is hidden then, because `find` does
   * not cover it.
   */
  protected readonly list = new ListPage<TeamMember>({
    filter: teamMemberFilter,
    // Filters the members in the store instead of asking the API. The observable emits again when
    // the selected members change, so an added, edited or deleted member passes through the same
    // search.
    load: ({ filter }) => this.members$.pipe(map((members) => find(members, (filter as { q?: string }).q))),
  });
}

/**
 * Wraps the matching members in the paged answer that `ListPage` expects. A missing search text
 * falls back to the default.
 */
function find(members: readonly TeamMember[], search = ''): ListAnswer<TeamMember> {
  const text = toPlain(search);
  // One matching field is enough. Search text and fields both go through `toPlain`, so differences
  // that it evens out do not prevent a match.
  const list = members.filter(({ name, email, phone }) => [name, email, phone].some((value) => toPlain(value).includes(text)));
  const total = list.length;
  // Everything fits on one page: 3 matches give `per_page`, `count` and `total` of 3 and one page.
  // With no matches these are 0 and `total_pages` is still 1.
  return { list, pagination: { current_page: 1, per_page: total, count: total, total, total_pages: 1 } };
}
