import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { storeWith } from '@app/core/store-with';
import { SettingsRoute } from '@app/features/settings/api/settings-route';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import {
  HeaderPageComponent,
  HeaderPageLeftDirective,
  HeaderPageRightDirective,
  HeaderPageTitleComponent,
} from '@app/ui/lists/header/header-page';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { FetchTeam, TeamManagementState } from '../team-management.state';
import { TeamManagementTabsComponent } from './team-management-tabs.component';

/** The frame of both pages about the team. What stands in `teamHeader` goes to its head. */
@Component({
  selector: 'team-management-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
    FailurePlaceholderComponent,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageRightDirective,
    HeaderPageTitleComponent,
    PlaceholderComponent,
    RouterLinkDirective,
    TeamManagementTabsComponent,
  ],
  template: `
    <header-page>
      <header-page-left>
        @if (isMobile()) {
          <a pageViewBackBtn data-test="back-btn" [routerLink]="settingsLink"></a>
        }
        <header-page-title i18n>Team management</header-page-title>
      </header-page-left>
      <header-page-right><ng-content select="[teamHeader]" /></header-page-right>
    </header-page>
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

  protected readonly isLoaded = this.store.selectSignal(TeamManagementState.isTeamLoaded);
  protected readonly hasFailed = signal(false);
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly settingsLink = SettingsRoute.List;

  constructor() {
    const breadcrumbs = inject(BreadcrumbService);
    breadcrumbs.addLinkCrumb($localize`Settings`, SettingsRoute.List);
    breadcrumbs.addCrumb($localize`Team management`);
    if (!this.isLoaded()) this.load();
  }

  protected load(): void {
    this.hasFailed.set(false);
    this.store.dispatch(new FetchTeam()).subscribe({ error: () => this.hasFailed.set(true) });
  }
}
