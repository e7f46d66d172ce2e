/*
 * Declares what becomes of rows and files that hang on others. The pairs name a parent, a
 * dependent table and the column that joins them. The records of a renter hang on the profile by
 * profile_id and the profile hangs on the application, so an application reaches them only through
 * its profile. Uploads are tied to the table that owns them, and those of an application are
 * sealed once mayChange refuses the caller.
 */
import { FileOther } from '@app/ui/services/media/file-other';
import { ImageType } from '@app/ui/services/media/image-type';
import { goesWith, staysWithout } from '../../core/feature';
import { users } from '../accounts/users';
import { fileOwner, sealedFiles } from '../files/file-owner.part';
import { properties, units } from '../properties/properties';
import { screeningRequests } from '../screenings/requests';
import { applications, mayChange } from './applications';
import { emergencyContacts, incomes, pets, profiles, references, residences, vehicles } from './profiles';
import { applicationQuestions, applicationSettings } from './settings';

/**
 * An application outlives its home, so readers of property_id and unit_id must cope with an empty
 * one, as unarchive and move_in do.
 */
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

export const settingsGo = goesWith(users, applicationSettings, 'accountId');
export const questionsGo = goesWith(users, applicationQuestions, 'accountId');

export const applicationPictures = fileOwner(applications, [
  FileOther.ApplicationFile,
  FileOther.ApplicationFilledDocument,
  ImageType.ApplicationSignatureImg,
]);
export const profilePictures = fileOwner(profiles, [ImageType.RenterProfileAva]);
export const petPictures = fileOwner(pets, [ImageType.ApplicationPets]);

/** What a landlord has got stays as it was sent. */
export const sealedApplications = sealedFiles(applications, (application, call) => !mayChange(application, call));
