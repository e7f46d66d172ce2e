import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { errorBody } from '@app/core/http/error-body';
import type { ServerErrors } from '@app/core/http/validation-store';
import { ApplicationJsonApi } from './application-json.api';
import { type ProfileSection, type RecordErrors, profileSections, sectionKeys } from './record-section';
import type { RenterProfile } from './renter-profile';

/** Asks the host what an application lacks. */
@Injectable({ providedIn: 'root' })
export class ApplicationValidationService {
  private readonly applicationApi = inject(ApplicationJsonApi);

  /** Nothing, when it could be submitted. */
  async getValidation(id: number | string): Promise<ServerErrors | null> {
    try {
      await this.applicationApi.validate(id);
      return null;
    } catch (error) {
      if (error instanceof HttpErrorResponse && error.status === HttpStatusCode.UnprocessableEntity) return errorBody(error).errors ?? null;
      throw error;
    }
  }

  /**
   * The errors of records: "profile.pets.2.name" is about the third pet of the profile. The host counts records, but places move, so they
   * are kept by the record's id. All other errors are the business of their forms.
   */
  transform(errors: ServerErrors | null | undefined, profile: Pick<RenterProfile, ProfileSection>): RecordErrors | null {
    if (!errors || !Object.keys(errors).length) return null;
    const found: Record<string, Record<string, Record<string, readonly string[]>>> = {};
    for (const [key, texts] of Object.entries(errors)) {
      const [, name, place, field] = /^profile\.(\w+)\.(\d+)\.(.+)$/.exec(key) ?? [];
      const section = profileSections.find((each) => sectionKeys[each].errors === name);
      const record = section && profile[section]?.[Number(place)];
      if (record) ((found[section] ??= {})[record.id] ??= {})[field!] = texts;
    }
    return found;
  }
}
