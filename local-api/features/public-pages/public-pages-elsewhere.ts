/*
 * Adds a profile_url to leads, worked out from the user_id of each.
 */
import { extend } from '../../core/feature';
import { leads } from '../leads/leads';
import { publicProfileUrl } from '../on-boarding/search-preferences';

export const profilesOfLeads = extend(leads, { attributes: { profile_url: ({ user_id }, call) => publicProfileUrl(call, user_id) } });
