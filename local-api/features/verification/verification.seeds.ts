/*
 * Provides demo data for the programme: three service pros at different points, one contact and
 * two sets of papers. The rows depend on each other by id, so an id changed in one place has to be
 * changed in the others.
 */
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { ProfessionalType } from '@app/features/professional-categories/api/professional-type';
import { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import { seeds } from '../../core/feature';
import { newAccount } from '../accounts/new-account';
import { type Account, users } from '../accounts/users';
import { clients } from '../contacts/clients';
import { clientOf } from '../contacts/seeded-client';
import { provettaPapers } from './records';

const DIEGO = 6;
const [APPLICANT, LICENSED, ABROAD] = [9760, 9761, 9762];

/** Service pros who stand at different places on their way to be verified. */
export const applicantSeeds = seeds(users, [APPLICANT, APPLICANT + 9], (seeded) => {
  // `more` is spread last and so replaces any default. The phone is built from the id: 9760 gives
  // +15125559760, which needs an id of four digits.
  const pro = (id: number, email: string, firstName: string, lastName: string, more: Partial<Account>): Account => ({
    ...newAccount,
    id,
    accountId: id,
    role: UserRole.Professional,
    email: `${email}@demo.test`,
    firstName,
    lastName,
    phone: `+1512555${id}`,
    created_at: seeded.time(-20),
    ...more,
  });
  return [
    pro(APPLICANT, 'applicant', 'Carla', 'Jennings', { address1: '905 Barton Skyway', city: 'Austin', state: 'TX', zip: '78704' }),
    pro(LICENSED, 'license', 'Owen', 'Tate', {
      verified_at: seeded.time(-15),
      provetta: {
        status: ProvettaStatus.LicenseDeclined,
        requested_at: seeded.time(-14),
        verified_at: seeded.time(-13),
        verified_until: seeded.time(352),
        declined_at: seeded.time(-2),
        decline_reason: 'The number of the license can’t be read.',
      },
    }),
    pro(ABROAD, 'abroad', 'Noah', 'Tremblay', { country: 'CA', currency: 'CAD', phone: '+14165550162' }),
  ];
});

/**
 * Puts the applicant into somebody's address book. `relation_id` ties the contact to the account,
 * which is how a change of verification finds its way there.
 */
export const applicantContactSeeds = seeds(clients, [99_100, 99_100], (seeded) => [
  {
    ...clientOf(seeded)(99_100, 2, UserClientRole.Professional, 'Carla Jennings', {
      status: ContactStatus.Accepted,
      relation_id: APPLICANT,
    }),
    email: 'applicant@demo.test',
    phone: `1512555${APPLICANT}`,
  },
]);

export const licensePaperSeeds = seeds(provettaPapers, (seeded) => [
  {
    id: 2,
    user_id: DIEGO,
    applicant: null,
    license: { number: 'TX-210733', certification_type: 'Plumber', expire_date: seeded.day(400), issuing_state: 'TX' },
    insurance: null,
  },
  {
    id: 1,
    user_id: LICENSED,
    applicant: {
      first_name: 'Owen',
      middle_name: null,
      last_name: 'Tate',
      ssn: '***-**-4821',
      birthday: '1984-03-09',
      address1: '48 Pecan Street',
      city: 'Austin',
      state: 'TX',
      zip: '78702',
      additional_first_name: null,
      additional_middle_name: null,
      additional_last_name: null,
      previous_address1: null,
      previous_city: null,
      previous_state: null,
      previous_zip: null,
      type: ProfessionalType.Contractor,
    },
    license: { number: 'TX-448120', certification_type: 'Electrician', expire_date: seeded.day(120), issuing_state: 'TX' },
    insurance: {
      applicant_company_name: 'Tate Electric',
      insurance_company_name: 'Lone Star Mutual',
      employer_id: '12-3456789',
      agent_name: 'Ruth Ames',
      agent_phone: '+15125550148',
      agent_email: null,
    },
  },
]);
