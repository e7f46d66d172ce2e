import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { NotificationPreferences } from './notification-preferences';

@Injectable({ providedIn: 'root' })
export class NotificationsApi {
  static readonly ENDPOINT = '/common/notifications';

  private readonly apiService = inject(ApiService);

  getList(): Observable<NotificationPreferences> {
    return this.apiService.get<NotificationPreferences>(NotificationsApi.ENDPOINT);
  }

  /** Any part of them. The answer has them all. */
  update(changes: object): Promise<NotificationPreferences> {
    return firstValueFrom(this.apiService.patch<NotificationPreferences>(NotificationsApi.ENDPOINT, changes));
  }
}
