import { seeds } from '../../core/feature';
import { homeRecords } from '../properties/home-records';

/** A policy of the landlord's that ends soon. */
export const endingPolicySeeds = seeds(homeRecords, [9000, 9000], (seeded) => [
  {
    id: 9000,
    property_id: 1,
    kind: 'insurances',
    position: 0,
    values: {
      company_name: 'Harborlight Mutual',
      company_www: 'https://harborlight.test',
      policy_number: 'HM-118207',
      price: 1240,
      effective_date: seeded.day(-361),
      expiration_date: seeded.day(4),
      notification: false,
      notification_period: null,
      agent_name: 'Amy Porter',
      agent_email: 'amy@harborlight.test',
      agent_phone: '12125550163',
      details: 'Building',
    },
  },
]);
