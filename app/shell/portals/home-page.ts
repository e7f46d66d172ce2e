import { InjectionToken, type Type, type WritableSignal, signal } from '@angular/core';

/** The page at "/". The portal of the signed-in role sets its own when it starts; a role without one gets a plain page. */
export const HOME_PAGE = new InjectionToken<WritableSignal<() => Promise<Type<unknown>>>>('Home page', {
  factory: () => signal(() => import('./plain/plain-home.component').then((file) => file.PlainHomeComponent)),
});
