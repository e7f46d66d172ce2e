import { ErrorHandler, NgModule, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { provideCoreHttp } from '@app/core/http/http.providers';
import { provideRealtime } from '@app/core/realtime/realtime.providers';
import { UserState } from '@app/core/user/user.state';
import { withNgxsReduxDevtoolsPlugin } from '@ngxs/devtools-plugin';
import { withNgxsFormPlugin } from '@ngxs/form-plugin';
import { provideStore } from '@ngxs/store';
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
    provideStore([UserState], storeOptions, withNgxsFormPlugin(), ...(import.meta.env.DEV ? [withNgxsReduxDevtoolsPlugin()] : [])),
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
