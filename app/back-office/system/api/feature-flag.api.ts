/*
 * Reads and changes feature flags below one path. The list comes wrapped in an object and is
 * unwrapped here, while a single flag comes bare.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Changes } from '@app/core/http/list-changes';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { FeatureFlag } from './feature-flag';

@Injectable({ providedIn: 'root' })
export class FeatureFlagApi {
  private readonly path = '/admin/feature_flags';
  private readonly apiService = inject(ApiService);

  getList(): Observable<FeatureFlag[]> {
    return this.apiService.get<{ list: FeatureFlag[] }>(this.path).pipe(map(({ list }) => list));
  }

  getItem(id: number | string): Observable<FeatureFlag> {
    return this.apiService.get(`${this.path}/${id}`);
  }

  /**
   * A PATCH with what has changed; the promise resolves with the flag as the service answers it.
   */
  update(id: number, changes: Changes<FeatureFlag>): Promise<FeatureFlag> {
    return firstValueFrom(this.apiService.patch<FeatureFlag>(`${this.path}/${id}`, changes));
  }
}
