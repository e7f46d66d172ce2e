/*
 * Root Angular module of an application that runs two generations of the framework side by side.
 * It joins UpgradeModule with the hybrid router, registers `homeState` as the one eager state
 * here, and adds two event plugins to Angular's own through `multi`. The app initializers are
 * started in the order listed, and none waits for the one before it to finish. `ngDoBootstrap` is
 * empty but has to exist, because Angular refuses to bootstrap a module that has neither it nor a
 * bootstrap component.
 */
import { type DoBootstrap, NgModule, inject, provideAppInitializer, provideZoneChangeDetection, untracked } from '@angular/core';
import { BrowserModule, EVENT_MANAGER_PLUGINS } from '@angular/platform-browser';
import { UpgradeModule } from '@angular/upgrade/static';
import { routerConfig } from '@app/core/router/router-config';
import { UserService } from '@app/core/user/user.service';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { provideCompanyFilter } from './back-office/shell/api/company-filter.providers';
import { CoreModule } from './core.module';
import { provideGuards } from './shell/guards/guard.providers';
import { homeState } from './shell/home/home.state';
import { AppInitService } from './shell/start/app-init.service';
import { PreventEventPlugin, StopEventPlugin } from './shell/start/event-suffix.plugin';
import { FaviconService } from './shell/start/favicon.service';
import { TagManagerLoader } from './shell/start/tag-manager.loader';
import { setZoneOfAccount, timeZoneOf } from './ui/services/dates/account-zone';

@NgModule({
  imports: [BrowserModule, UpgradeModule, CoreModule, UIRouterUpgradeModule.forRoot({ config: routerConfig, states: [homeState] })],
  providers: [
    provideZoneChangeDetection({ eventCoalescing: true }),
    { provide: EVENT_MANAGER_PLUGINS, useClass: StopEventPlugin, multi: true },
    { provide: EVENT_MANAGER_PLUGINS, useClass: PreventEventPlugin, multi: true },
    provideCompanyFilter(),
    provideGuards(),
    provideAppInitializer(() => {
      // Injected here and not inside the callback, which runs later, outside an injection context.
      // `untracked` keeps a computed or template that asks for the zone from depending on the
      // user.
      const userService = inject(UserService);
      setZoneOfAccount(() => untracked(() => timeZoneOf(userService.master())));
    }),
    provideAppInitializer(() => inject(AppInitService).init()),
    provideAppInitializer(() => inject(FaviconService).init()),
    provideAppInitializer(() => inject(TagManagerLoader).addGtmToDom()),
  ],
})
export class AppModule implements DoBootstrap {
  /** The legacy generation holds the outermost view and starts afterwards. */
  ngDoBootstrap(): void {}
}
