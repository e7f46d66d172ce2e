import type { StoredFile } from '@app/core/model/stored-file';
import type { PetType } from '@app/features/applications/api/pet-type';
import type { VehicleType } from '@app/features/applications/api/vehicle-type';

/** What the forms of all address books ask for. */
export interface ContactFields {
  firstName: string | null;
  middleName: string | null;
  lastName: string | null;
  isCompany: boolean;
  company: string | null;
  email: string | null;
  email_2: string | null;
  email_3: string | null;
  /** Digits, with those of the country first. */
  phone: string | null;
  phone_2: string | null;
  phone_3: string | null;
  address1: string | null;
  address2: string | null;
  city: string | null;
  state: string | null;
  zip: string | null;
  country: string | null;
}

export interface EmergencyContact {
  name: string | null;
  email: string | null;
  phone: string | null;
  relationship: string | null;
  /** With markup. */
  details: string | null;
}

export interface Pet {
  avatar: StoredFile | null;
  type: PetType;
  name: string;
  weight: number | null;
  breed: string | null;
}

export interface Vehicle {
  type: VehicleType;
  make: string | null;
  model: string | null;
  year: number | null;
  color: string | null;
  license: string | null;
  /** Where it is registered. */
  license_state: string | null;
}

/** An entry of a list has its id since it was saved. */
type Listed<Entry> = Entry & { id?: number };

export interface TenantFields extends ContactFields {
  birthday: string | null;
  emergency_contacts: Listed<EmergencyContact>[];
  pets: Listed<Pet>[];
  vehicles: Listed<Vehicle>[];
}

/** Of all but tenants. */
export interface BusinessFields extends ContactFields {
  website: string | null;
  fax: string | null;
}

export interface OwnerFields extends BusinessFields {
  emergency_contact: EmergencyContact | null;
}

export interface ProfessionalFields extends BusinessFields {
  /** A key of the professional categories. */
  category: number;
}
