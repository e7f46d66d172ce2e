/*
 * Pushes a start event to the data layer at each entry and, where Sentry has a dsn configured,
 * attaches the user to its reports. That second part is not awaited, so it does not hold up the
 * entry.
 */
import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/shell/config/app-config.service';
import type { User } from '../../user/user';
import type { EntryHook, EntryHookResult } from '../entry-hook';

/** Tells who is there to those who count visits and collect errors. */
@Injectable({ providedIn: 'root' })
export class AnalyticsEntryHook implements EntryHook {
  private readonly appConfigService = inject(AppConfigService);

  onEntry(user: User | null): EntryHookResult {
    window.dataLayer.push({ 'gtm.start': Date.now(), event: 'gtm.js' });
    if (this.appConfigService.services?.sentry?.dsn) void reportAs(user);
    return undefined;
  }
}

async function reportAs(user: User | null): Promise<void> {
  // Imported on demand, so this hook loads it only when a dsn is set.
  const { setTag, setUser } = await import('../error-scope');
  setTag('role', user?.role);
  setUser(
    user && { id: String(user.id), email: user.email, username: user.name, ...(user.master && { master_id: String(user.master.id) }) },
  );
}
