/*
 * Seeds the professionals among the contacts of accounts 1 and 2, in the id range from 400 to 499.
 * Both accounts get the same twelve entries under ids of their own, and account 1 has one more,
 * who is connected with the service pro’s account. That one, contact 400, is the counterpart of
 * contact 600 in the pro’s own address book, and specs rely on the pair.
 */
import { UserClientRole } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { ProfessionalGeneralProvider } from '@app/features/professional-categories/api/general-provider';
import {
  ProfessionalCategory,
  ProfessionalCleaning,
  ProfessionalHandymanRepair,
  ProfessionalHomeService,
  ProfessionalLandlordService,
  ProfessionalPlumbing,
} from '@app/features/professional-categories/api/professional-category';
import { seeds } from '../../core/feature';
import { type ClientRow, clients } from './clients';
import { clientOf } from './seeded-client';

/**
 * Shared by two entries. Where one has a street of its own, address1 has to come after the spread,
 * or this one would replace it.
 */
const town = { address1: '18 Barton Row', city: 'Austin', state: 'TX', zip: '78704', country: 'US' };

/** They work for everybody in town. */
const professionals: readonly (Partial<ClientRow> & { name: string })[] = [
  { name: 'Bright Corner Cleaning', isCompany: true, category: ProfessionalCleaning.CommercialCleaningServices },
  {
    name: 'Green Gate Gardens',
    isCompany: true,
    firstName: 'Nora',
    lastName: 'Quist',
    website: 'https://greengate.test',
    category: ProfessionalHomeService.Landscaping,
    phone_2: '15125550162',
    fax: '512 555 0163',
    ...town,
  },
  { name: 'Hollis Insurance', isCompany: true, category: ProfessionalGeneralProvider.InsuranceCompany },
  { name: 'Kenji Mori', category: ProfessionalHomeService.Electricians },
  { name: 'Lakeside Legal', isCompany: true, category: ProfessionalLandlordService.Eviction },
  { name: 'Omar Reyes', email: null, category: ProfessionalHandymanRepair.RoofingContractors, ...town, address1: '402 Ruiz Street' },
  { name: 'Piano Tuning by Ida', isCompany: true, category: ProfessionalCategory.Other },
  { name: 'Rosa Delgado', status: ContactStatus.Declined, category: ProfessionalPlumbing.PoolServices },
  { name: 'Safe Harbor Locks', isCompany: true, category: ProfessionalHomeService.Locksmith },
  { name: 'Tessa Boyd', category: ProfessionalHandymanRepair.PaintingAndDrywall },
  { name: 'Walt Jennings', status: ContactStatus.Pending, category: ProfessionalHandymanRepair.GeneralContractor },
  { name: 'Glenn Foster', archived_at: 'yes', category: ProfessionalHomeService.SnowRemoval },
];

export const professionalSeeds = seeds(clients, [400, 499], (seeded) => {
  // Called with the id, the account that the contact belongs to, the role, the name and whatever
  // differs.
  const client = clientOf(seeded);
  const { Professional } = UserClientRole;
  // Each account has a block of twenty ids: 420 to 431 are taken for account 1, and 440 to 451 for
  // account 2. A list of more than twenty would run into the next block.
  return [
    client(400, 1, Professional, 'Diego Moreno', {
      email: 'pro@demo.test',
      relation_id: 6,
      status: ContactStatus.Accepted,
      category: ProfessionalPlumbing.PlumbersAndLeakDetection,
    }),
    ...[1, 2].flatMap((accountId) =>
      professionals.map(({ name, ...more }, index) => client(400 + accountId * 20 + index, accountId, Professional, name, more)),
    ),
  ];
});
