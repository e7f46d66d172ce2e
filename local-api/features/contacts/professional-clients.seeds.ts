/*
 * Seeds the clients of the service pro, account 6, in the id range from 600 to 699. The 25 entries
 * get the ids 600 to 624 by their position, and the specs count on both the total and id 600 being
 * connected.
 */
import { UserClientRole } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { seeds } from '../../core/feature';
import { type ClientRow, clients } from './clients';
import { clientOf } from './seeded-client';

const company = { isCompany: true };
/**
 * Goes together with a relation_id; the entries that spread this name the account as well.
 */
const connected = { status: ContactStatus.Accepted };

/** For whom Diego Moreno works. */
const landlords: readonly (string | [name: string, more: Partial<ClientRow>])[] = [
  ['Olivia Bennett', { ...connected, email: 'landlord@demo.test', relation_id: 1 }],
  ['Marcus Reed', { ...connected, email: 'pm@demo.test', relation_id: 2 }],
  [
    'Barton Creek Rentals',
    {
      ...company,
      firstName: 'Delia',
      lastName: 'Marsh',
      website: 'https://bartoncreek.test',
      fax: '512 555 0177',
      address1: '41 Creek Road',
      city: 'Austin',
      state: 'TX',
      zip: '78704',
      country: 'US',
      phone_2: '15125550176',
    },
  ],
  ...['Adrian Cole', 'Bianca Russo', 'Caleb Norris', 'Dana Whitlock', 'Emil Sorensen', 'Farah Aziz', 'Gavin Pratt'],
  ['Hyde Park Homes', company],
  ['Ingrid Solberg', { phone: null }],
  ...['Jamal Everett', 'Katya Morozova', 'Logan Fisk', 'Mei Tanaka'],
  ['North Loop Properties', company],
  ...['Otto Krause', 'Pia Lombardi', 'Quincy Adler', 'Rosalind Shaw', 'Stellan Berg'],
  ['Travis Heights Co-op', company],
  ...['Uma Krishnan', 'Vincent Doyle'],
];

export const professionalClientSeeds = seeds(clients, [600, 699], (seeded) => {
  const client = clientOf(seeded);
  return landlords.map((landlord, index) => {
    const [name, more] = typeof landlord === 'string' ? [landlord] : landlord;
    const { email, ...made } = client(600 + index, 6, UserClientRole.Client, name, more);
    // The first address is that of the account.
    return made.relation_id ? { ...made, email } : { ...made, email: null, email_2: email };
  });
});
