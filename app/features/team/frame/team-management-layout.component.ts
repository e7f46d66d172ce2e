/*
 * Surrounds the team pages with a heading, the tabs and one of three bodies: the page content once
 * the team is in the store, a message with a retry after a failed fetch, or a loading placeholder.
 * Success is read from the store, while failure is kept here.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import { SettingsHeaderComponent } from '@app/features/settings/shared/settings-header.component';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { FetchTeam, TeamManagementState } from '../team-management.state';
import { TeamManagementTabsComponent } from './team-management-tabs.component';

/** The frame of both pages about the team. What stands in `teamHeader` goes to its head. */
@Component({
  selector: 'team-management-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FailurePlaceholderComponent, PlaceholderComponent, SettingsHeaderComponent, TeamManagementTabsComponent],
  template: `
    <settings-header heading="Team management" i18n-heading><ng-content select="[teamHeader]" /></settings-header>
    <team-management-tabs />
    @if (isLoaded()) {
      <ng-content />
    } @else if (hasFailed()) {
      <failure-placeholder i18n-text text="The team could not be loaded" (retry)="load()" />
    } @else {
      <placeholder background="default" isLoading />
    }
  `,
  styles: `
    team-management-tabs {
      display: block;
      margin-bottom: var(--space-4);

      @media (min-width: 768px) {
        --tabs-inset: 0;
      }
    }
  `,
})
export class TeamManagementLayoutComponent {
  private readonly store = storeWith(TeamManagementState);

  /**
   * Follows the store, so a finished fetch brings in the page content without a success handler in
   * `load`.
   */
  protected readonly isLoaded = this.store.selectSignal(TeamManagementState.isTeamLoaded);
  protected readonly hasFailed = signal(false);

  constructor() {
    // A team that was loaded earlier is shown at once, without another fetch.
    if (!this.isLoaded()) this.load();
  }

  protected load(): void {
    // Cleared before the fetch, so that a retry shows the loading placeholder and not the old
    // failure.
    this.hasFailed.set(false);
    this.store.dispatch(new FetchTeam()).subscribe({ error: () => this.hasFailed.set(true) });
  }
}
