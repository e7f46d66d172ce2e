/*
 * Shows one staff account: a summary at the side and a tab with the user's sessions, or a
 * placeholder once the account is deleted. ViewPage gets the id and calls load, which asks the API
 * service; a failed request sends the user back to the list of the role in the address. The menu
 * is the one the list uses, so both places offer removal under the same conditions.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserSessionsComponent } from '@app/back-office/users/shared/user-sessions.component';
import { HybridRouter } from '@app/core/router/hybrid-router';
import type { UserRole } from '@app/core/user/user-role';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { UIRouter } from '@uirouter/core';
import { EMPTY, catchError } from 'rxjs';
import type { StaffAccount } from './api/staff-account';
import { AdminManagementRoute } from './api/staff-account-route';
import { AdminManagementApi } from './api/staff-account.api';
import { AdminManagementActionService } from './staff-account-action.service';
import { staffTitle } from './staff-titles';

/** A colleague, and where they are signed in. */
@Component({
  selector: 'admin-management-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, PanelMainPlaceholderComponent, UserSessionsComponent, ViewPageModule],
  template: `
    <view-page>
      <ng-template let-account [viewSide]="page">
        <div class="view-summary">
          <header>
            <avatar size="xl" [item]="account" />
            <div>
              <h1>{{ account.name }}</h1>
              <a link-contact [href]="'mailto:' + account.email">{{ account.email }}</a>
            </div>
          </header>
        </div>
      </ng-template>
      <ng-template i18n-tab tab="Profile information" tabKey="profile">
        @if (page.record()!.deleted_at) {
          <panel-main-placeholder i18n>This account was deleted</panel-main-placeholder>
        } @else {
          <user-sessions class="sessions" [userId]="page.record()!.id" />
        }
      </ng-template>
    </view-page>
  `,
  styles: `
    .view-summary > header > div {
      min-width: 0;
      overflow-wrap: anywhere;
    }

    .sessions {
      display: block;
      padding: var(--space-4);
    }
  `,
})
export class AdminManagementViewComponent {
  private readonly actionService = inject(AdminManagementActionService);
  private readonly adminManagementApi = inject(AdminManagementApi);
  private readonly router = inject(HybridRouter);
  /**
   * Read before page is built, since its list name and link need the role. It comes from the
   * address and not from the loaded account, so it is known even when loading fails.
   */
  private readonly role = inject(UIRouter).globals.params['role'] as UserRole;

  /**
   * The template reads page.record() with a non-null assertion, so the content of the tab may be
   * drawn only after load has delivered an account.
   */
  protected readonly page = new ViewPage<StaffAccount>({
    load: (id) =>
      this.adminManagementApi.getItem(id).pipe(
        catchError(() => {
          // With replaceUrl the address that could not be loaded is replaced in the history, so
          // going back does not lead to it again. EMPTY then completes without a value: the error
          // stops here and no record follows it.
          void this.router.navigateByUrl(AdminManagementRoute.List(this.role), { replaceUrl: true });
          return EMPTY;
        }),
      ),
    kind: $localize`Profile information`,
    list: { name: staffTitle(this.role), link: AdminManagementRoute.List(this.role) },
    name: ({ name }) => name,
    actions: (account) => this.actionService.actionsFor(account),
  });
}
