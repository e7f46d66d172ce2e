/*
 * Fetches the one notification to show now and reports what the user did with it. Both requests
 * run with the background context.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { inBackground } from '@app/core/http/request-context';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { GlobalNotification } from './global-notification';

const path = '/common/global_notifications';

@Injectable({ providedIn: 'root' })
export class GlobalNotificationUserApi {
  private readonly apiService = inject(ApiService);

  getCurrent(): Observable<GlobalNotification | undefined> {
    // The answer is a list of which only the first entry is used; an empty list gives undefined.
    return this.apiService
      .get<{ list: GlobalNotification[] }>(path, { context: inBackground() })
      .pipe(map(({ list: [notification] }) => notification));
  }

  /** Staff see how many have followed its button, or have hidden it. */
  answer(id: number, answer: 'hide' | 'open'): Promise<unknown> {
    // `firstValueFrom` subscribes at once, so the request goes out even if the caller ignores the
    // promise. Hiding number 7 puts to `/common/global_notifications/7/hide`. A failed request
    // rejects the promise, which the caller has to handle.
    return firstValueFrom(this.apiService.put(`${path}/${id}/${answer}`, {}, { context: inBackground() }));
  }
}
