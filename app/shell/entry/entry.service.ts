import { ErrorHandler, Injectable, Injector, NgZone, type Type, inject } from '@angular/core';
import { type EntryParams, EntryParamsService } from '@app/core/auth/entry-params.service';
import { PageLocationService } from '@app/core/http/page-location.service';
import { safePath } from '@app/core/http/safe-address';
import { HomeRoute } from '@app/core/links/home-route';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import { FEATURES, type Load, loadsFor } from '@app/core/portals/feature';
import { RouterUrlUtil } from '@app/core/router/router-url.util';
import { SessionStorageService } from '@app/core/storage/session-storage.service';
import type { User } from '@app/core/user/user';
import { UIRouter } from '@uirouter/core';
import { PortalLoaderService } from '../portals/portal-loader.service';
import { AdminSessionEntryHook } from './hooks/admin-session-entry-hook';
import { AnalyticsEntryHook } from './hooks/analytics-entry-hook';
import { AuthRouteEntryHook } from './hooks/auth-route-entry-hook';
import { DwelioListingMatchEntryHook } from './hooks/dwelio-listing-match-entry-hook';
import { MultiAccountEntryHook } from './hooks/multi-account-entry-hook';
import { OnBoardingEntryHook } from './hooks/on-boarding-entry-hook';

/** Ask for nothing and answer nothing. */
const followers = [AnalyticsEntryHook, DwelioListingMatchEntryHook].map(loaded);
/** Where everybody begins who has not come for something. */
const beginnings = [AdminSessionEntryHook, OnBoardingEntryHook, AuthRouteEntryHook].map(loaded);

const TAKEN_PARAMS = 'entry_params';

/** Decides where somebody who enters the application goes, and leads there. */
@Injectable({ providedIn: 'root' })
export class EntryService {
  private readonly entryParamsService = inject(EntryParamsService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly features = inject(FEATURES);
  private readonly injector = inject(Injector);
  private readonly pageLocationService = inject(PageLocationService);
  private readonly portalLoader = inject(PortalLoaderService);
  private readonly router = inject(UIRouter);
  private readonly sessionStorage = inject(SessionStorageService);
  private readonly zone = inject(NgZone);

  /** For the start of the page. Visitors stay where they are: some pages are open to them, and the others send them away. */
  async startVisit(user: User | null): Promise<void> {
    if (user) return this.entryRedirect(user);
    await this.portalLoader.loadModule();
    await this.keepAddress();
    await this.ask(followers, null, await this.entryParamsService.getEntryParams());
  }

  /** Whoever comes for a page that asks for a sign-in gets there afterwards, in this tab. */
  private async keepAddress(): Promise<void> {
    const { urlService } = this.router;
    const isOpen = urlService.match(urlService.parts())?.rule.type === 'STATE';
    const dashboardUrl = urlService.url();
    if (!isOpen && dashboardUrl !== HomeRoute.Main) await this.keepParams({ dashboardUrl });
  }

  /** For a sign-in, and without a user for its end. */
  async entryRedirect(user: User | null): Promise<void> {
    const params = user ? await this.takeParams() : await this.entryParamsService.getEntryParams();
    await this.ask(followers, user, params);

    const [restart] = await this.ask([loaded(MultiAccountEntryHook)], user, params);
    if (restart) return this.follow(restart);
    // Only then the router knows the screens that the answers name.
    if (user && !(await this.openPortal(user))) return;

    await this.sessionStorage.remove(TAKEN_PARAMS);
    // All are asked; the first answer counts.
    const purposes = this.features.flatMap(({ entryHooks }) => loadsFor(params, entryHooks));
    const answers = await this.ask([...purposes, ...beginnings], user, params);
    const answer = answers.find((each) => 'href' in each) ?? answers[0];
    if (answer) this.follow(answer);
  }

  /** False when a new page has to do it. */
  private async openPortal({ role }: User): Promise<boolean> {
    try {
      await this.portalLoader.loadModule(role);
      return true;
    } catch (error) {
      // At its start the page itself offers to try again.
      if (!this.router.globals.current.name) throw error;
      // Whoever signs in on a page that has long been open may ask for files that the last release has replaced.
      this.errorHandler.handleError(error);
      this.pageLocationService.reload();
      return false;
    }
  }

  /** They belong to the tab that has signed in, and are used once: by the page that comes instead, should this one not get so far. */
  private async takeParams(): Promise<EntryParams> {
    const taken = await this.sessionStorage.get<EntryParams>(TAKEN_PARAMS);
    const { access_token: _secret, ...params } = { ...taken, ...(await this.entryParamsService.takeEntryParams()) };
    await this.keepParams(params);
    return params;
  }

  /** For this tab. Where the browser stores nothing, only a new page misses them. */
  private async keepParams(params: EntryParams): Promise<void> {
    await this.sessionStorage.set(TAKEN_PARAMS, params).catch(() => undefined);
  }

  private async ask(hooks: Load<EntryHook>[], user: User | null, params: EntryParams): Promise<NonNullable<EntryHookResult>[]> {
    const answers: NonNullable<EntryHookResult>[] = [];
    for (const hook of hooks) {
      try {
        const answer = await this.injector.get(await hook()).onEntry(user, params);
        if (answer) answers.push(answer);
      } catch (error) {
        // Nobody stays outside because something on the way did not work.
        this.errorHandler.handleError(error);
      }
    }
    return answers;
  }

  private follow({ onFollow, ...redirect }: NonNullable<EntryHookResult>): void {
    onFollow?.();
    if ('href' in redirect) this.pageLocationService.assign(RouterUrlUtil.routerHref(this.router.urlService.config, redirect.href));
    // Some come from outside: out of a link, or the browser's storage.
    else this.zone.run(() => this.router.urlService.url(safePath(redirect.url) ?? HomeRoute.Main, true));
  }
}

function loaded(hook: Type<EntryHook>): Load<EntryHook> {
  return async () => hook;
}
