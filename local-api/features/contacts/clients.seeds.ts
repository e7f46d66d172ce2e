/*
 * Fills the address books of three accounts and tells, from the same lists, who lives in which
 * units. A tenant's id is never written down: it is the first id of the book plus the place in the
 * list. `tenancies` and `clientSeeds` both count this way and so agree, as long as they go through
 * the same lists in the same order. Owners and professionals have no units here and carry fixed
 * ids outside the ranges of the lists.
 */
import { UserClientRole } from '@app/core/user/user-role';
import { PetType } from '@app/features/applications/api/pet-type';
import { VehicleType } from '@app/features/applications/api/vehicle-type';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { ProfessionalGeneralProvider } from '@app/features/professional-categories/api/general-provider';
import { ProfessionalCleaning, ProfessionalPlumbing } from '@app/features/professional-categories/api/professional-category';
import { seeds } from '../../core/feature';
import { type ClientRow, clients } from './clients';
import { clientOf } from './seeded-client';

/**
 * `units` is no field of a client: it feeds `tenancies` and is taken out before the row is made.
 * Somebody without it still gets an entry in `tenancies`, with an empty list.
 */
interface SeededTenant extends Partial<ClientRow> {
  /** Companies have one word more, or none. */
  readonly name: string;
  /** Where they live. */
  readonly units?: readonly number[];
}

/**
 * `Closed` is not among them because no row needs to store it: `clients` works it out when an
 * accepted contact's user has closed their account.
 */
const { Pending, Accepted, Declined } = ContactStatus;

/**
 * One user, 4, who stands in two address books: as contact 101 of account 1 and as contact 211 of
 * account 2. A change here reaches both. The emergency contacts and vehicles need no ids, since
 * `clients` numbers them from 1 when it tells them.
 */
const known = {
  status: Accepted,
  email: 'tenant@demo.test',
  relation_id: 4,
  phone: '12125550104',
  birthday: '1991-04-18',
  emergency_contacts: [
    ...[{ name: 'Carol Brooks', email: 'carol.brooks@mail.test', phone: '12125550177', relationship: 'Mother' }],
    ...[{ name: 'Joel Perry', email: 'joel.perry@mail.test', phone: '12125550178', relationship: 'Friend' }],
  ].map((contact) => ({ ...contact, details: '<p>Has a <strong>spare key</strong>.</p>' })),
  pets: [{ type: PetType.Dog, name: 'Biscuit', weight: 24, breed: 'Beagle' }],
  vehicles: [
    {
      type: VehicleType.Automobile,
      make: 'Subaru',
      model: 'Outback',
      year: 2019,
      color: 'Green',
      license: 'KST 4821',
      license_state: 'TX',
    },
  ],
} satisfies Partial<ClientRow>;

/**
 * These take the ids 101 to 108, and 109 is given to a professional below. A ninth entry would get
 * that id too, so the list can't grow without moving one of them. For `archived_at`, `clients`
 * asks only whether there is a value.
 */
const landlords: readonly SeededTenant[] = [
  { name: 'Ethan Brooks', units: [101], ...known },
  { name: 'Lucy Hart', units: [201], email: 'lucy@new.test', status: Pending },
  { name: 'Bloom & Thorn Flowers', units: [601, 602], isCompany: true, email: 'shop@bloomthorn.test' },
  { name: 'Carlos Mendes', units: [401], status: Declined },
  { name: 'Nadia Petrov', units: [501] },
  { name: 'Felix Baumann', units: [502, 504], email: null },
  { name: 'Ivan Novak' },
  { name: 'Ruth Gallagher', archived_at: 'yes' },
];

/** Three floors of a tower belong to six people, the next eleven to a company. */
const hotel = Array.from({ length: 33 }, (_, index) => 10307 + index);

/**
 * These take the ids from 211 on: Ethan Brooks is 211, Naomi Brooks 212. New people belong at the
 * end, for an entry in the middle would give everybody behind it another id. People who name the
 * same unit share it, as the two in 10101 or the three in 10704. The units of `hotel` run from
 * 10307 to 10339, right after Daniel Kim's 10306.
 */
const managed: readonly SeededTenant[] = [
  { name: 'Ethan Brooks', units: [10101], ...known },
  { name: 'Naomi Brooks', units: [10101], status: Accepted, email: 'roommate@demo.test', relation_id: 13 },
  { name: 'Sofia Alvarez', units: [10201], status: Pending },
  { name: 'Liam Chen', units: [10202] },
  { name: 'Priya Nair', units: [10203], pets: [{ type: PetType.Cat, name: 'Miso', weight: 9, breed: null }] },
  { name: 'Marcus Webb', units: [10204], status: Declined },
  { name: 'Hannah Schultz', units: [10205] },
  { name: 'Omar Haddad', units: [10206] },
  { name: 'Julia Novak', units: [10301], status: Pending },
  { name: 'Tomás Herrera', units: [10302] },
  { name: 'Aisha Khan', units: [10303] },
  { name: 'Peter Lindgren', units: [10304] },
  { name: 'Grace Okoye', units: [10305], status: Pending },
  { name: 'Daniel Kim', units: [10306] },
  { name: 'Harborview Serviced Apartments', units: hotel, isCompany: true, email: 'office@harborview.test' },
  { name: 'Oliver Hughes', units: [10401], phone: '442079460958' },
  { name: 'Amelia Clarke', units: [10402], phone: '442079460812' },
  { name: 'Arjun Patel', units: [10404] },
  { name: 'Rebecca Stone', units: [10601, 10602] },
  { name: 'Victor Almeida', units: [10604], status: Declined },
  { name: 'Chloe Martin', units: [10605] },
  { name: 'Jonas Weber', units: [10702] },
  { name: 'Mia Rossi', units: [10703], status: Pending },
  { name: 'Noah Turner', units: [10705] },
  { name: 'Elena Petrova', units: [10706] },
  { name: 'Northgate Logistics', units: [10801, 10803, 10805], isCompany: true, email: 'sites@northgate.test' },
  { name: 'Ben Carter', units: [10901] },
  { name: 'Lily Nguyen', units: [10902] },
  { name: 'Samuel Ortiz', units: [10903] },
  { name: 'Zoe Fischer', units: [10904], status: Pending },
  { name: 'Walter Grant', units: [11101] },
  { name: 'Irene Dubois', units: [11301] },
  { name: 'Isaac Morales', units: [11401] },
  { name: 'Claire Dawson', units: [11601] },
  { name: 'Henrik Dawson', units: [11601] },
  { name: 'Yuki Tanaka', units: [11701] },
  { name: "Patrick O'Neill", units: [11801] },
  { name: 'Fatima Zahra', units: [12001] },
  { name: 'George Mitchell', units: [12101] },
  { name: 'Renata Silva', units: [12301, 12401] },
  { name: 'Martin Keller' },
  { name: 'Sarah Flynn' },
  { name: 'Theo Blake', email: null },
  { name: 'Laura Bishop', archived_at: 'yes' },
  { name: 'Quentin Marsh', archived_at: 'yes', status: Pending },
  { name: 'Maya Lindqvist', units: [10704] },
  { name: 'Owen Price', units: [10704], status: Pending },
  { name: 'Tara Singh', units: [10704] },
];

/**
 * These take the ids 801 to 804, in account 8.
 */
const dormly: readonly SeededTenant[] = [
  { name: 'Astrid Holm', units: [20101] },
  { name: 'Leo Bernard', units: [20201] },
  { name: 'Maya Cohen', units: [20202] },
  { name: 'Paul Jensen', units: [20203] },
];

/** By account. The tenants of each begin with the given id. */
const books = [
  { accountId: 1, first: 101, tenants: landlords },
  { accountId: 2, first: 211, tenants: managed },
  { accountId: 8, first: 801, tenants: dormly },
];

/** Who lives where: leases are made of it. */
export const tenancies = books.flatMap(({ accountId, first, tenants }) =>
  tenants.map(({ units = [] }, index) => ({ accountId, contact_id: first + index, units })),
);

/**
 * `Accepted` goes together with a `relation_id` in these seeds, the user behind the contact.
 * Without one, `clients` finds no real user and no thread for them, and can't notice that the
 * account was closed.
 */
export const clientSeeds = seeds(clients, (seeded) => {
  const client = clientOf(seeded);
  const { Tenant, Owner, Professional } = UserClientRole;
  // Lucy Hart is second in a book that begins with 101, so she becomes client 102 of account 1,
  // with her email and status but without her units. The contacts written out one by one use 109
  // and 201 to 205, which leaves 206 to 210 free before the tenants of account 2 begin.
  return [
    ...books.flatMap(({ accountId, first, tenants }) =>
      tenants.map(({ name, units: _units, ...more }, index) => client(first + index, accountId, Tenant, name, more)),
    ),
    client(109, 1, Professional, 'Paula Stone', { email: 'paula@new.test', status: Pending, category: ProfessionalCleaning.HouseCleaning }),
    client(201, 2, Owner, 'Grace Whitfield', {
      email: 'owner@demo.test',
      phone: '15125550144',
      relation_id: 5,
      status: Accepted,
      website: 'https://whitfield.test',
      address1: '2210 Hartford Road',
      city: 'Austin',
      state: 'TX',
      zip: '78703',
      country: 'US',
      emergency_contact: {
        name: 'Owen Whitfield',
        email: 'owen@whitfield.test',
        phone: '15125550145',
        relationship: 'Son',
        details: '<p>Decides about <strong>repairs</strong> while she travels.</p>',
      },
    }),
    client(202, 2, Owner, 'Henry Lowell', { email: 'henry@new.test', phone: '15125550187', status: Pending }),
    client(203, 2, Professional, 'Austin Water Works', {
      email: 'service@waterworks.test',
      website: 'https://waterworks.test',
      phone: '15125550101',
      isCompany: true,
      category: ProfessionalGeneralProvider.Water,
    }),
    client(204, 2, Professional, 'Lone Star Electric', {
      email: 'hello@lonestar.test',
      phone: '15125550119',
      isCompany: true,
      category: ProfessionalGeneralProvider.ElectricalServices,
    }),
    client(205, 2, Professional, 'Diego Moreno', {
      email: 'pro@demo.test',
      relation_id: 6,
      status: Accepted,
      category: ProfessionalPlumbing.PlumbersAndLeakDetection,
    }),
  ];
});
