import type { Model } from '@app/core/http/api-record';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { PetType } from './pet-type';
import type { VehicleType } from './vehicle-type';

export interface ProfileName {
  first: string | null;
  middle: string | null;
  last: string | null;
  company: string | null;
  is_company: boolean;
}

export interface ProfileAddress {
  street_address: string | null;
  city: string | null;
  state: string | null;
  zip: string | null;
  country: string | null;
  county: string | null;
  formatted_address: string | null;
}

export enum IncomeType {
  FullTime = 'full_time',
  PartTime = 'part_time',
  Temporary = 'temporary',
  SelfEmployed = 'self_employed',
  Retirement = 'retirement',
  Benefits = 'benefits',
  StudentAid = 'student_aid',
  Other = 'other',
}

const employed: readonly string[] = [IncomeType.FullTime, IncomeType.PartTime, IncomeType.Temporary, IncomeType.SelfEmployed];

export class IncomeTypeHelper {
  static isEmployed(type: `${IncomeType}` | null | undefined): boolean {
    return !!type && employed.includes(type);
  }
}

/** Whose it is. */
interface OfProfile {
  profile?: { type: 'renter_profile'; attributes: object };
}

export interface EmergencyContactRecord {
  type: 'emergency_contact';
  relations: OfProfile;
  attributes: { name: string | null; email: string | null; phone: string | null; relationship: string | null; details: string | null };
}

export interface ReferenceRecord {
  type: 'reference';
  relations: OfProfile;
  attributes: { name: string | null; email: string | null; phone: string | null; relationship: string | null; years: number | null };
}

export type Reference = Model<ReferenceRecord>;

export interface IncomeRecord {
  type: 'income';
  relations: OfProfile;
  attributes: {
    type: IncomeType;
    is_current: boolean;
    start_date: string | null;
    end_date: string | null;
    name: string | null;
    position: string | null;
    /** Per month. */
    income: number | null;
    office: string | null;
    address: ProfileAddress | null;
    work_phone: string | null;
    supervisor_name: string | null;
    supervisor_email: string | null;
    supervisor_phone: string | null;
  };
}

export type Income = Model<IncomeRecord>;

/** What somebody earns in a month by now. */
export const monthlyIncome = (incomes: readonly Pick<IncomeRecord['attributes'], 'income' | 'is_current'>[]): number =>
  incomes.reduce((sum, { is_current, income }) => sum + (is_current ? (income ?? 0) : 0), 0);

export interface ResidenceRecord {
  type: 'residence';
  relations: OfProfile;
  attributes: {
    address: ProfileAddress | null;
    /** One's own home. */
    no_manager: boolean;
    no_manager_explain: string | null;
    is_current: boolean;
    move_in_date: string | null;
    move_out_date: string | null;
    month_payment: number | null;
    manager_name: string | null;
    email: string | null;
    phone: string | null;
  };
}

export type Residence = Model<ResidenceRecord>;

export interface PetRecord {
  type: 'pet';
  attributes: { type: PetType | null; name: string | null; weight: number | null; breed: string | null };
  relations: OfProfile & { avatar: AvatarRecord | null };
}

export type RenterPet = Model<PetRecord>;

export interface VehicleRecord {
  type: 'vehicle';
  relations: OfProfile;
  attributes: {
    type: VehicleType | null;
    make: string | null;
    model: string | null;
    year: number | null;
    color: string | null;
    license: string | null;
    license_state: string | null;
  };
}

export type RenterVehicle = Model<VehicleRecord>;

export interface RenterProfileMetaRecord {
  type: 'renter_profile_meta';
  /** All current incomes, per month. */
  attributes: { income: number };
}

/** Whom and what an application tells of. Each application has one of its own. */
export interface RenterProfileRecord {
  type: 'renter_profile';
  attributes: {
    name: ProfileName;
    birthday: string | null;
    email: string | null;
    phone: string | null;
    about: string | null;
    employments_explain: string | null;
    residences_explain: string | null;
    /** The last four digits. */
    ssn: string | null;
    /** The last four characters. */
    driver_license_number: string | null;
    driver_license_state: string | null;
  };
  relations: {
    avatar: AvatarRecord | null;
    emergency_contacts: EmergencyContactRecord[];
    references: ReferenceRecord[];
    incomes: IncomeRecord[];
    residences: ResidenceRecord[];
    pets: PetRecord[];
    vehicles: VehicleRecord[];
    meta: RenterProfileMetaRecord;
  };
  written: Omit<RenterProfileRecord['attributes'], 'name' | 'ssn' | 'driver_license_number' | 'driver_license_state'> & {
    name: Partial<ProfileName>;
    avatar: { id: number | string } | null;
  };
}

export type RenterProfile = Model<RenterProfileRecord>;
