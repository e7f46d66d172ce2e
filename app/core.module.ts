import { ErrorHandler, NgModule, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { provideCoreHttp } from '@app/core/http/http.providers';
import { FailureNotice } from '@app/core/failure-notice';
import { UserState } from '@app/core/user/user.state';
import { provideRealtime } from '@app/shell/start/realtime.providers';
import { withNgxsReduxDevtoolsPlugin } from '@ngxs/devtools-plugin';
import { provideStore } from '@ngxs/store';
import { NotifyService } from './ui/notify/notify.service';
import { GlobalErrorHandler } from './shell/errors/global-error-handler';

const storeOptions = {
  developmentMode: import.meta.env.DEV,
  compatibility: { strictContentSecurityPolicy: true },
  selectorOptions: { injectContainerState: false },
};

/** What exists once for the whole page: the store, the requests' way to the API host, and the end of every uncaught error. */
@NgModule({
  // Some controls stand in a form group and are bound to a field at once.
  imports: [ReactiveFormsModule.withConfig({ warnOnNgModelWithFormControl: 'never' })],
  providers: [
    provideCoreHttp(),
    provideRealtime(),
    { provide: FailureNotice, useExisting: NotifyService },
    provideStore([UserState], storeOptions, ...(import.meta.env.DEV ? [withNgxsReduxDevtoolsPlugin()] : [])),
    { provide: ErrorHandler, useClass: GlobalErrorHandler },
  ],
})
export class CoreModule {
  constructor() {
    if (inject(CoreModule, { optional: true, skipSelf: true })) {
      throw new Error('CoreModule has already been loaded. Import Core modules in the AppModule only.');
    }
  }
}
