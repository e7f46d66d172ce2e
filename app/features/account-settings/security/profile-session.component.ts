/*
 * Lists login sessions in pages and lets the user end one of them or all. `ListPage` fetches
 * through the loader, `list-rows` passes the loaded rows to the session table, and the table
 * reports a click back as an event. The action service then asks for confirmation and sends the
 * request, and the list is loaded again only when it answers true. Rows are not removed locally,
 * so the table shows what the API returned.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { AccountSessionApi } from '../api/account-session.api';
import type { LoginSession } from '../api/login-session';
import { SessionTableComponent } from '../shared/session-table.component';
import { SessionActionService } from './session-action.service';

@Component({
  selector: 'profile-session',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, ListPageModule, SessionTableComponent, SettingsModule],
  template: `
    <settings-fieldset>
      <settings-fieldset-header>
        <settings-fieldset-title class="session-panel-title" data-test="session-title" i18n>Login sessions</settings-fieldset-title>
        <settings-fieldset-description data-test="session-description" i18n>
          Places where you're logged into {{ brand }}.
        </settings-fieldset-description>
        @if (list.total() > 1) {
          <button link data-test="log-out-all-devices" i18n type="button" (click)="signOutAll()">You can sign out of all devices</button>
        }
      </settings-fieldset-header>
      <settings-fieldset-body>
        <list-rows [texts]="texts">
          <ng-template let-sessions [listRows]="list">
            <session-table [collection]="sessions" (signOut)="signOut($event.item)" />
          </ng-template>
        </list-rows>
      </settings-fieldset-body>
    </settings-fieldset>
  `,
  styles: `
    button {
      margin-top: var(--space-3);
    }

    /* The first row stands in line with the heading. */
    @media (min-width: 768px) {
      list-rows {
        display: block;
        margin-top: calc(-1 * var(--space-3));
      }
    }
  `,
})
export class ProfileSessionComponent {
  private readonly actionService = inject(SessionActionService);
  private readonly api = inject(AccountSessionApi);

  /**
   * Read once, while the component is created, so `window.company` has to be filled by then.
   */
  protected readonly brand = window.company.title;
  /**
   * Only `page` and `take` are picked from `custom`, so nothing else in it reaches the API. With
   * ten to a page, 23 sessions make three pages, the last holding three. The button for all
   * devices depends on this list's `total()` and appears from two sessions on.
   */
  protected readonly list = new ListPage({ take: 10, load: ({ custom: { page, take } }) => this.api.getList({ page, take }) });
  protected readonly texts = {
    icon: 'ri-profile-line',
    empty: $localize`There are no active sessions`,
    failed: $localize`Your sessions could not be loaded`,
  };

  protected async signOut(session: LoginSession): Promise<void> {
    // False means that nothing was ended, so the list is left as it is.
    if (await this.actionService.signOut(session)) this.list.reload();
  }

  protected async signOutAll(): Promise<void> {
    if (await this.actionService.signOutAll()) this.list.reload();
  }
}
