/*
 * Saves a renter profile by a PATCH and resolves with the profile from the host's answer.
 */
import { Injectable, inject } from '@angular/core';
import { JsonApiService } from '@app/core/http/json-api.service';
import { firstValueFrom, map } from 'rxjs';

export class RenterProfileApiConfig {
  static readonly TYPE = 'renter_profile';
  static readonly ITEM = (id: number | string) => `/renter_profiles/${id}`;
}

export interface RenterProfileWithAvatar {
  id: number | string;
  avatar?: { id: number | string } | null;
}

/** Saves a renter profile whose picture has been uploaded before. */
@Injectable({ providedIn: 'root' })
export class RenterProfileAvatarApi {
  private readonly jsonApiService = inject(JsonApiService);

  update<Profile extends RenterProfileWithAvatar>(profile: Profile): Promise<Profile> {
    // Makes the avatar a relationship that names only its id: a picture with id 3 goes out as type
    // `file`, id `3`, without its file name. It must therefore have an id already.
    const serialize = { avatar: { ref: 'id', included: false, customType: 'file' } };
    const { TYPE, ITEM } = RenterProfileApiConfig;
    return firstValueFrom(this.jsonApiService.patch<Profile>(ITEM(profile.id), TYPE, profile, { serialize }).pipe(map(({ data }) => data)));
  }
}
