/*
 * Lists the login sessions of one user and lets staff end a single one or all of them. The list
 * page loads the rows through load, and each row's action leads to end, while the header button
 * leads to endAll. Both ask for confirmation first, send the delete request from inside that
 * confirmation, and reload the list only when it reports success. The header button depends on the
 * list's total, so it goes away once a reload finds one session or none.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import type { LoginSession } from '@app/features/account-settings/api/login-session';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { firstValueFrom } from 'rxjs';

/**
 * The app flag wins over the browser name, and empty parts are dropped before joining. An app
 * session with os_family 'iOS' gives 'Mobile App - iOS', a browser session without an os_family
 * gives just the browser, and with neither name the text falls back to 'Unknown device'.
 */
const deviceOf = ({ user_agent: { is_app, os_family, ua_family } }: LoginSession): string =>
  [is_app ? $localize`Mobile App` : ua_family, os_family].filter(Boolean).join(' - ') || $localize`Unknown device`;

/** Where a user is signed in. What staff end here are that user's sessions, and never their own. */
@Component({
  selector: 'user-sessions',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, ListPageModule],
  template: `
    <header>
      <h2 data-test="session-title" i18n>Login sessions</h2>
      @if (list.total() > 1) {
        <button btn-default data-test="log-out-all-devices" i18n size="sm" type="button" (click)="endAll()">Sign out of all devices</button>
      }
    </header>
    <list-rows [list]="list" [texts]="texts" />
  `,
  styles: `
    header {
      display: flex;
      align-items: center;
      justify-content: space-between;
      min-height: 36px;
      margin-bottom: var(--space-2);
    }

    h2 {
      font-size: var(--text-lg);
    }
  `,
})
export class UserSessionsComponent {
  readonly userId = input.required<number>();

  private readonly apiService = inject(ApiService);
  private readonly confirmAction = inject(ConfirmActionService);

  protected readonly texts = {
    icon: 'ri-profile-line',
    empty: $localize`There are no active sessions`,
    description: '',
    failed: $localize`The sessions could not be loaded`,
  };
  protected readonly list = new ListPage<LoginSession>({
    // userId is read inside the function because a required input throws when read before it is
    // bound, as it would be in a field initialiser. Each load therefore also uses the current id.
    load: ({ custom }) =>
      this.apiService.get<{ list: LoginSession[]; pagination: Pagination }>(`/admin/users/${this.userId()}/sessions`, { params: custom }),
    take: 6,
    table: {
      columns: [
        { title: $localize`Device`, text: deviceOf },
        { title: $localize`IP address`, text: ({ ip }) => ip },
        { title: $localize`Started`, moment: ({ time }) => time },
      ],
      actions: (session) => [{ label: $localize`End session`, icon: 'ri-logout-box-r-line', run: () => this.end(session) }],
    },
  });

  /**
   * Ends every session under the user's path with one request, whatever number of rows is on
   * display.
   */
  protected async endAll(): Promise<void> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to sign this user out from all devices`,
      success: $localize`The user has been signed out on all devices.`,
      // firstValueFrom subscribes to the request and gives a promise that rejects if it fails, so
      // the confirmation can wait for the outcome.
      send: () => firstValueFrom(this.apiService.delete(`/admin/users/${this.userId()}/sessions`)),
    });
    // Without a truthy result nothing was ended as far as this page knows, so the rows stay as
    // they are.
    if (done) this.list.reload();
  }

  private async end(session: LoginSession): Promise<void> {
    // Worked out once, so that the question and the success message name the same device.
    const device = deviceOf(session);
    const done = await this.confirmAction.run({
      title: $localize`You're about to end this session`,
      description: $localize`Are you sure you want to end this user's session on ${device}:device:?`,
      success: $localize`The user has been signed out on ${device}:device:`,
      // A single session is addressed by its own id, without the user's id in the path.
      send: () => firstValueFrom(this.apiService.delete(`/admin/sessions/${session.id}`)),
    });
    if (done) this.list.reload();
  }
}
