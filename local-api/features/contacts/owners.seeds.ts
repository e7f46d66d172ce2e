/*
 * Seeds the owners among the contacts of account 2, in the id range from 500 to 599. An entry is a
 * bare name, or a name with the fields that differ from what clientOf makes.
 */
import { UserClientRole } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { seeds } from '../../core/feature';
import { type ClientRow, clients } from './clients';
import { clientOf } from './seeded-client';

const { Accepted, Pending, Declined } = ContactStatus;
/**
 * Spread or passed as it is, this marks an entry as a company.
 */
const company = { isCompany: true };

/** Beside Grace Whitfield and Henry Lowell, those for whom the property manager works. */
const owners: readonly (string | [name: string, more: Partial<ClientRow>])[] = [
  ['Harborview Holdings', { ...company, email: 'office@harborviewholdings.test', website: 'https://harborviewholdings.test' }],
  ...['Margaret Ellison', 'Stefan Kowalski', 'Beatrice Moore', 'Ravi Menon'],
  ['Cedar Ridge Partners', company],
  ['Anna Lindqvist', { status: Pending }],
  ...['William Foster', 'Isabel Duarte', 'Kenji Watanabe'],
  ['Rosewood Family Trust', company],
  ['Dominic Hale', { status: Declined }],
  ...['Eleanor Price', 'Mateo Vargas', 'Sylvia Brandt', 'Conor Walsh', 'Leila Farouk'],
  ['Bluebonnet Real Estate', company],
  ['Arthur Pemberton', { email: null }],
  ...['Helena Costa', 'Victor Nilsen', 'Joyce Adeyemi', 'Edmund Clarke', 'Paola Ricci'],
  ['Foundry Lofts Association', company],
  ...['Nathan Brooks', 'Tessa Vermeer', 'Oscar Lindgren'],
  ['Gloria Simmons', { archived_at: 'yes' }],
  ['Julian Whitfield', { status: Accepted, email: 'coowner@demo.test', relation_id: 21 }],
];

export const ownerSeeds = seeds(clients, [500, 599], (seeded) => {
  const client = clientOf(seeded);
  // Ids follow the position: the first owner gets 501, the thirtieth and last 530. An entry put in
  // between shifts the ids of those after it, so new ones belong at the end.
  return owners.map((owner, index) => {
    const [name, more] = typeof owner === 'string' ? [owner] : owner;
    return client(501 + index, 2, UserClientRole.Owner, name, more);
  });
});
