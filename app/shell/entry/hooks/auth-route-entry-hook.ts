import { Injectable, Injector, inject } from '@angular/core';
import type { EntryParams } from '@app/core/auth/entry-params.service';
import { HomeRoute } from '@app/core/links/home-route';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import { FEATURES } from '@app/core/portals/feature';
import type { User } from '@app/core/user/user';
import type { UserRole } from '@app/core/user/user-role';
import { UserHelper } from '@app/core/user/user.helper';
import { UserService } from '@app/core/user/user.service';
import { AccountRoute } from '@app/features/account-settings/api/account-route';
import { AuthRoute } from '@app/features/auth/api/auth-route';
import { AuthRouteHelper } from '@app/features/auth/api/auth-route.helper';
import { NotifyService } from '@app/ui/notify/notify.service';
import { UIRouter } from '@uirouter/core';

const NEW_ACCOUNT = 10 * 60_000;
const INVITATION = '/signup/team';
const RESET_PASSWORD = '/reset_password';

/** Leads from the sign-in pages into the application, and back to them when the session is over. */
@Injectable({ providedIn: 'root' })
export class AuthRouteEntryHook implements EntryHook {
  private readonly features = inject(FEATURES);
  private readonly injector = inject(Injector);
  private readonly notifyService = inject(NotifyService);
  private readonly router = inject(UIRouter);
  private readonly userService = inject(UserService);

  onEntry(user: User | null, { dashboardUrl, multiAccount }: EntryParams): EntryHookResult {
    const path = this.router.urlService.path();
    const isAuthRoute = AuthRouteHelper.isAuthRoute(path);
    if (!user) return isAuthRoute ? undefined : { href: '/login' };
    if (!user.role && this.userService.user().role) return { href: HomeRoute.Main };
    const purpose = isAuthRoute ? dashboardUrl : path;
    if (purpose && !this.isPage(purpose)) return { url: HomeRoute.Main, onFollow: () => this.explainPage(user) };
    // Only says how the page was opened, and doesn't stay in the address.
    if (!isAuthRoute && !multiAccount) return undefined;
    // Their own has led them here, and may do so again.
    if (path === INVITATION && this.router.urlService.search()['email'] !== user.email) {
      return { url: HomeRoute.Main, onFollow: () => this.explainInvitation(user) };
    }
    // Not for a tab that waits for the code while another one has led them in.
    const isWaiting = this.router.globals.current.name?.startsWith(AuthRoute.Main);
    if (AuthRouteHelper.isResetPasswordRoute(path) && !isWaiting) return this.leadToPassword(user, path);
    return { url: dashboardUrl ?? HomeRoute.Main, ...(isNew(user) && { onFollow: () => this.welcome(user.role) }) };
  }

  /** Each role has pages of its own. */
  private isPage(address: string): boolean {
    const [path = ''] = address.split(/[?#]/);
    return this.router.urlService.match({ path, search: {}, hash: '' })?.rule.type === 'STATE';
  }

  private explainPage({ email }: User): void {
    const text = $localize`You are signed in as ${email}:email:, and that page isn't part of this account. If you have another one, sign in with it, and follow the link again.`;
    this.notifyService.info(text);
  }

  private explainInvitation({ email }: User): void {
    const text = $localize`You are signed in as ${email}:email:. To join the team, sign out, and follow the link of the invitation again.`;
    this.notifyService.info(text);
  }

  /** Who wants a new one finds it in the account. Who has forgotten it has come with a code, for which the account has no place. */
  private leadToPassword(user: User, path: string): EntryHookResult {
    if (path === RESET_PASSWORD) return { url: UserHelper.isAdmin(user) ? '/settings/profile' : AccountRoute.Profile };
    const text = $localize`You are signed in as ${user.email}:email:. To choose a new password by that link, sign out, and follow it again.`;
    return { url: HomeRoute.Main, onFollow: () => this.notifyService.info(text) };
  }

  /** On the page that the user is led to. */
  private welcome(role: UserRole | undefined): void {
    const load = this.features.flatMap(({ welcome }) => (role && welcome?.[role]) ?? [])[0];
    if (!load) return;
    const open = async () => {
      const [modal, { ModalService }] = await Promise.all([load(), import('@app/ui/modal/modal.service')]);
      this.injector.get(ModalService).open(modal);
    };
    this.router.transitionService.onFinish({}, () => void open(), { invokeLimit: 1 });
  }
}

/** Moments come with their zone, or as "yyyy-MM-dd HH:mm:ss" in UTC. */
function isNew({ created_at = '' }: User): boolean {
  return Date.now() - Date.parse(created_at.replace(/^(\S+) (\S+)$/, '$1T$2Z')) < NEW_ACCOUNT;
}
