import { extend } from '../../core/feature';
import { leads } from '../leads/leads';
import { publicProfileOf } from '../on-boarding/search-preferences';

export const profilesOfLeads = extend(leads, { attributes: { profile_url: ({ user_id }, call) => publicProfileOf(call, user_id) } });
