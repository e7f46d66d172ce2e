/*
 * Reads the properties that the current user can choose from, at a path that starts with the
 * user's role. `getOptions` takes the list out of the response, and `PropertyOptionsService`
 * borrows the prefix for its own request.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { UserService } from '@app/core/user/user.service';
import { type Observable, map } from 'rxjs';
import type { PropertyType } from './property-terms';

export class PropertySelectApiConfig {
  static readonly LIST = (role: string) => `/${role}/property/filter`;
}

interface Option {
  key: number;
  value: string;
}

export interface PropertyFilterOption extends Option {
  id: number;
  name: string;
  type: PropertyType;
  archived_at: string | null;
  /** If they are asked for. */
  units?: Option[];
}

interface Query {
  search?: string;
  take?: number;
  with_units?: boolean;
}

/** The properties that somebody has to do with, whatever the role. */
@Injectable({ providedIn: 'root' })
export class PropertySelectApi {
  private readonly apiService = inject(ApiService);
  private readonly userService = inject(UserService);

  getOptions(params: Query = {}, context?: HttpContext): Observable<PropertyFilterOption[]> {
    const path = PropertySelectApiConfig.LIST(this.getRolePrefix());
    // The query is handed over as it is; empty values are not removed here.
    return this.apiService.get<{ list: PropertyFilterOption[] }>(path, { params, context }).pipe(map(({ list }) => list));
  }

  /**
   * The first check that holds wins, so the order matters for a user who passes several. If none
   * holds, the user's own `role` is the prefix, and 'landlord' where that is null or undefined.
   */
  getRolePrefix(): string {
    if (this.userService.isLandlordStack()) return 'landlord';
    if (this.userService.isOwner()) return 'owner';
    if (this.userService.isTenant()) return 'tenant';
    return this.userService.isProfessional() ? 'professional' : String(this.userService.user().role ?? 'landlord');
  }
}
