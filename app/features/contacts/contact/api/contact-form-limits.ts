/** The longest texts of any contact. */
export const contactFormLimits = { name: 32, company: 127, email: 128, fax: 64 } as const;

/**
 * Tenants and owners have an emergencyDetails of 200 in their own limits, below the 500 here.
 */
export const emergencyContactLimits = { name: 128, email: 127, relationship: 64, details: 500 } as const;

/**
 * Only the limits of tenants and owners set address2, hence the optional key.
 */
export interface AddressLimits {
  address2?: number;
  city: number;
  state: number;
  zip: readonly [least: number, most: number];
}

/**
 * Here satisfies checks the address against AddressLimits without widening it, so zip keeps its
 * exact pair, least 4 and most 16.
 */
export const tenantFormLimits = {
  address: { address2: 30, city: 255, state: 64, zip: [4, 16] } satisfies AddressLimits,
  emergencyDetails: 200,
  emergency_contacts: 5,
  pets: 5,
  vehicles: 5,
} as const;

export const ownerFormLimits = {
  address: { address2: 10, city: 63, state: 63, zip: [4, 24] } satisfies AddressLimits,
  emergencyDetails: 200,
} as const;

/** Of those for whom a service pro works. */
export const clientFormLimits = { company: 32, address: { city: 63, state: 63, zip: [4, 16] } satisfies AddressLimits } as const;

export const professionalFormLimits = { address: { city: 63, state: 63, zip: [4, 24] } satisfies AddressLimits } as const;
