import { CountryHelper } from '@app/core/model/country.helper';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { Bedrooms } from '@app/features/properties/api/unit-terms';

/** The partner's key, in configuration and requests. */
export const MOVING_SERVICE = '123movers';

/** How far a request has come. */
export enum MoverStep {
  Details = 'details',
  ContactInformation = 'contact_information',
}

/** In pounds, by the size of what is moved. */
export enum MoveWeight {
  Studio = 1800,
  OneBedroom = 3000,
  TwoBedrooms = 5000,
  ThreeBedrooms = 8000,
  FourBedrooms = 11000,
  MoreBedrooms = 15000,
}

const weights: Partial<Record<Bedrooms, MoveWeight>> = {
  [Bedrooms.Studio]: MoveWeight.Studio,
  [Bedrooms.One]: MoveWeight.OneBedroom,
  [Bedrooms.Two]: MoveWeight.TwoBedrooms,
  [Bedrooms.Three]: MoveWeight.ThreeBedrooms,
  [Bedrooms.Four]: MoveWeight.FourBedrooms,
};

/** Nothing where nobody has said how many there are. */
export const getMoveWeight = (bedrooms: Bedrooms | null | undefined): MoveWeight | null =>
  bedrooms ? (weights[bedrooms] ?? MoveWeight.MoreBedrooms) : null;

/** What a tenant asks the moving companies for. */
export interface PaidServiceItem {
  service: typeof MOVING_SERVICE;
  /** The lease. */
  parent_id: number;
  step: MoverStep;
  zip_from: string;
  zip_to: string;
  date: string;
  weight: MoveWeight | null;
  first_name: string;
  last_name: string;
  email: string;
  phone: string;
  requestid: string | null;
  term: string | null;
}

export interface MoverOffer {
  step: MoverStep | null;
  /** What was entered before. */
  item: PaidServiceItem | null;
}

/** Days after a lease has begun. */
const LATEST = 30;

/** For homes in the USA, before somebody moves in and shortly after. Days are "yyyy-MM-dd". */
export const isMovingOffered = (rentFrom: string, country: string | null | undefined, today: string): boolean =>
  CountryHelper.isUSA(country) && today <= addDays(rentFrom.slice(0, 10), LATEST);
