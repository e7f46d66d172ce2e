import { type Signal, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';

interface AppLinks {
  ios: string;
  android: string;
}

/** The organization's app in both stores, for tenants whom it serves. */
export function nativeAppLinks(): Signal<AppLinks | undefined> {
  const userService = inject(UserService);
  const { ios, android } = window.company.nativeApp;
  return computed(() => (ios && android && userService.isFromUsa() ? { ios, android } : undefined));
}
