/*
 * Defines one API class for each record section of a renter profile, and a table that finds the
 * class by section. The classes differ only in their config and in what they name in `written`;
 * the requests themselves come from `ResourceApi`. Code that handles any section goes through
 * `recordApis` and the common `AnyRecordApi` shape.
 */
import { Injectable, type Type } from '@angular/core';
import { ResourceApi } from '@app/core/http/resource-api';
import { ApplicationDependentApi } from './application-dependent.api';
import type { ProfileSection, RecordOf, RecordSection } from './record-section';
import type { EmergencyContactRecord, IncomeRecord, PetRecord, ReferenceRecord, ResidenceRecord, VehicleRecord } from './renter-profile';
import { RenterProfileApiConfig } from './renter-profile.api';

/** The records of a profile lie below all profiles, by their section. */
const pathsOf = <Type extends string>(section: ProfileSection, TYPE: Type) => {
  // For `pets` and `pet`, ENDPOINT ends in `/pets`, `ITEM(5)` ends in `/pets/5` and TYPE is `pet`:
  // the path takes the plural, the type the singular.
  const ENDPOINT = `${RenterProfileApiConfig.ENDPOINT}/${section}`;
  return { TYPE, ENDPOINT, ITEM: (id: number | string) => `${ENDPOINT}/${id}` };
};

const written = { profile: 'renter_profile' } as const;

@Injectable({ providedIn: 'root' })
export class EmergencyContactApi extends ResourceApi<EmergencyContactRecord> {
  protected readonly config = pathsOf('emergency_contacts', 'emergency_contact');
  protected override readonly written = written;
}

@Injectable({ providedIn: 'root' })
export class ReferenceApi extends ResourceApi<ReferenceRecord> {
  protected readonly config = pathsOf('references', 'reference');
  protected override readonly written = written;
}

@Injectable({ providedIn: 'root' })
export class IncomeApi extends ResourceApi<IncomeRecord> {
  protected readonly config = pathsOf('incomes', 'income');
  protected override readonly written = written;
}

@Injectable({ providedIn: 'root' })
export class ResidenceApi extends ResourceApi<ResidenceRecord> {
  protected readonly config = pathsOf('residences', 'residence');
  protected override readonly written = written;
}

@Injectable({ providedIn: 'root' })
export class PetApi extends ResourceApi<PetRecord> {
  protected readonly config = pathsOf('pets', 'pet');
  /**
   * Replaces the inherited field as a whole, so the shared entry is spread in first; without it,
   * pets would lose `profile`.
   */
  protected override readonly written = { ...written, avatar: 'avatar' } as const;
}

@Injectable({ providedIn: 'root' })
export class VehicleApi extends ResourceApi<VehicleRecord> {
  protected readonly config = pathsOf('vehicles', 'vehicle');
  protected override readonly written = written;
}

/** What can be asked of each of them, for whoever works with any section. */
export interface AnyRecordApi {
  /**
   * Without a type argument `RecordOf` is the union over all sections, so callers must narrow the
   * result before reading one section's own fields.
   */
  create(body: object): Promise<RecordOf>;
  update(id: string, body: object): Promise<RecordOf>;
  delete(id: string): Promise<void>;
}

/**
 * Holds classes, not instances: whoever looks one up must still inject it. Additional occupants
 * have an API from elsewhere, as they don't stand in the profile.
 */
export const recordApis: Readonly<Record<RecordSection, Type<AnyRecordApi>>> = {
  additional_occupants: ApplicationDependentApi,
  emergency_contacts: EmergencyContactApi,
  references: ReferenceApi,
  incomes: IncomeApi,
  residences: ResidenceApi,
  pets: PetApi,
  vehicles: VehicleApi,
};
