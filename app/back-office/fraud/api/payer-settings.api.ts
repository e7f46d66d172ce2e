/*
 * Sets or lifts the lock on a landlord's fee settings with a JSON:API patch. The user is named
 * among the attributes and not in the path, and the answer is dropped.
 */
import { Injectable, inject } from '@angular/core';
import { JsonApiService } from '@app/core/http/json-api.service';
import { firstValueFrom } from 'rxjs';

@Injectable({ providedIn: 'root' })
export class PayerSettingsApi {
  private readonly jsonApiService = inject(JsonApiService);

  async updateForbiddenSettings(user_id: number, forbidden_edit_settings: boolean): Promise<void> {
    await firstValueFrom(this.jsonApiService.patch('/admin/payer_settings', 'payer_settings', { user_id, forbidden_edit_settings }));
  }
}
