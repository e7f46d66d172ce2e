import { goesWith, staysWithout } from '../../core/feature';
import { properties, units } from '../properties/properties';
import { screeningRequests } from '../screenings/requests';
import { applications } from './applications';
import { emergencyContacts, incomes, pets, profiles, references, residences, vehicles } from './profiles';

export const applicationsStay = staysWithout(properties, applications, 'property_id');
export const unitApplicationsStay = staysWithout(units, applications, 'unit_id');

export const profileGoes = goesWith(applications, profiles, 'application_id');
export const emergencyContactsGo = goesWith(profiles, emergencyContacts, 'profile_id');
export const referencesGo = goesWith(profiles, references, 'profile_id');
export const incomesGo = goesWith(profiles, incomes, 'profile_id');
export const residencesGo = goesWith(profiles, residences, 'profile_id');
export const petsGo = goesWith(profiles, pets, 'profile_id');
export const vehiclesGo = goesWith(profiles, vehicles, 'profile_id');
export const screeningsGo = goesWith(applications, screeningRequests, 'application_id');
