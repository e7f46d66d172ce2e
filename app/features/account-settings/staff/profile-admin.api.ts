import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { User } from '@app/core/user/user';
import { firstValueFrom } from 'rxjs';

/** Whatever staff change of themselves, their secret word has to come along. */
@Injectable({ providedIn: 'root' })
export class ProfileAdminApi {
  private readonly apiService = inject(ApiService);

  updateProfile(body: object): Promise<User> {
    return firstValueFrom(this.apiService.put<User>('/admin/profile', body));
  }
}
