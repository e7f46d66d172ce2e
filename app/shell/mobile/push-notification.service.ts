/*
 * Turns a push payload into a navigation or a call. The payload's action is looked up in a map of
 * what the features offer, and an unknown one does nothing.
 */
import { EnvironmentInjector, Injectable, inject, runInInjectionContext } from '@angular/core';
import type { PushPayload } from '@app/core/mobile/mobile-bridge';
import { FEATURES } from '@app/core/portals/feature';
import type { PushEntry, PushLink } from '@app/core/portals/push-entry';
import { HybridRouter } from '@app/core/router/hybrid-router';

/** Opens what a tapped notification is about. */
@Injectable({ providedIn: 'root' })
export class PushNotificationService {
  private readonly injector = inject(EnvironmentInjector);
  private readonly router = inject(HybridRouter);
  /**
   * Built once with the service; when two features use the same key, the later one wins.
   */
  private readonly entries = new Map(inject(FEATURES).flatMap(({ pushes = {} }) => Object.entries(pushes)));

  async onPushNotification(payload: PushPayload): Promise<void> {
    const entry = this.entries.get(payload.action ?? '');
    if (!entry) return;
    // This runs long after construction, so without the injector's context an entry could not call
    // inject().
    if ('action' in entry) return runInInjectionContext(this.injector, () => entry.action(payload));
    const { routerLink, queryParams } = this.resolveLink(entry);
    await this.router.navigate([routerLink], { queryParams });
  }

  private resolveLink(entry: Extract<PushEntry, { link: unknown }>): PushLink {
    const { link } = entry;
    return typeof link === 'function' ? runInInjectionContext(this.injector, () => link(entry)) : link;
  }
}
