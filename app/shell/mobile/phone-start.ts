/*
 * Starts two native services when a portal opens: the first is set going without being awaited, so
 * start resolves before it has finished, and the second is handed the user.
 */
import { Injectable, inject } from '@angular/core';
import type { StartStep } from '@app/core/portals/start-step';
import type { User } from '@app/core/user/user';
import { NativeEventService } from './native-event.service';
import { NativeService } from './native.service';

/** No page waits for it. */
@Injectable({ providedIn: 'root' })
export class PhoneStart implements StartStep {
  private readonly nativeEventService = inject(NativeEventService);
  private readonly nativeService = inject(NativeService);

  async start(user: User): Promise<void> {
    void this.nativeService.initPortal();
    this.nativeEventService.initPortal(user);
  }
}
