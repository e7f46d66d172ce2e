/*
 * Gives the demo service pro a finished business profile with a cover picture. The two rows are
 * tied together by fixed ids: the file names profile 1 as its owner, and both belong to the same
 * account.
 */
import { ProfessionalCategory, ProfessionalPlumbing } from '@app/features/professional-categories/api/professional-category';
import { ImageType } from '@app/ui/services/media/image-type';
import { seeds } from '../../core/feature';
import { drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { professionalProfiles } from './professional-profile';

/**
 * Used as the user of the profile and as the account of the picture, which have to agree.
 */
const DIEGO = 6;

export const profileSeeds = seeds(professionalProfiles, (seeded) => [
  {
    id: 1,
    userId: DIEGO,
    category: ProfessionalCategory.Plumbing,
    subcategories: [ProfessionalPlumbing.PlumbersAndLeakDetection, ProfessionalPlumbing.PoolServices],
    description: 'Leaks, boilers and bathrooms in Austin since 2009. We call before we come, and clean up before we leave.',
    address: '1208 East 6th Street',
    city: 'Austin',
    state: 'TX',
    zip: '78702',
    country: 'US',
    show_short_address: false,
    activated_at: seeded.time(-300),
  },
]);

/**
 * A file row without an upload: its content is drawn. It is stored under 'avatar', the place from
 * which the profile reads its picture, so another place name would leave the profile without one.
 */
export const coverPhoto = seeds(files, [98_300, 98_300], (seeded) => [
  {
    id: 98_300,
    token: 'business-cover-6',
    accountId: DIEGO,
    type: ImageType.BusinessProfileCover,
    position: 0,
    name: 'Cover.jpg',
    ext: 'jpg',
    media: 'image/jpeg',
    size: 120_000,
    created_at: seeded.time(-300),
    owner: { type: professionalProfiles.type, id: 1 },
    place: placeOf(professionalProfiles.type, 1, 'avatar'),
    ...drawnContent('home', [2, 24], ImageType.BusinessProfileCover),
  },
]);
