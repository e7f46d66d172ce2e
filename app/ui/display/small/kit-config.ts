import { InjectionToken, inject } from '@angular/core';
import { environment } from '@app/core/environment';
import { LoaderService } from '@app/core/http/loader.service';
import { NotifyService } from '../../notify/notify.service';

/** What the kit takes from the application around it. */
export const KIT_CONFIG = new InjectionToken('KIT_CONFIG', {
  providedIn: 'root',
  factory: () => ({
    environment,
    notify: inject(NotifyService),
    /** Whether any request is under way. */
    isLoading$: inject(LoaderService).isLoading$,
  }),
});
