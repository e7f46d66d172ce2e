import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import type { StartStep } from '@app/core/portals/start-step';
import { UserHelper } from '@app/core/user/user.helper';
import { UserService } from '@app/core/user/user.service';

const DAY = 86_400;

/** Tells public pages that somebody is signed in, and nothing more: they offer no sign-in then. No request relies on it. */
@Injectable({ providedIn: 'root' })
export class SignedInMark implements StartStep {
  private readonly host = inject(AppConfigService).host;
  private readonly user$ = inject(UserService).user$;

  async start(): Promise<void> {
    this.user$.subscribe((user) => {
      const lifetime = UserHelper.isSignedIn(user) ? DAY : 0;
      document.cookie = `signed_in=1; domain=${this.host}; path=/; max-age=${lifetime}; samesite=lax`;
    });
  }
}
