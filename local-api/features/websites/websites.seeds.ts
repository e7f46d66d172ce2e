/*
 * Supplies the starting rows for websites, contacts, locations, domain requests and site pictures.
 * They refer to each other by fixed ids: contacts, locations and pictures all belong to website 1,
 * so its id and owner cannot change alone. Most rows are written out, while the later domain
 * requests are made from accounts looked up among the users, who must therefore be there already.
 * Accounts that are not found are dropped before numbering, so those requests count up from 8
 * without gaps.
 */
import { DomainRequestStatus } from '@app/features/website/api/domain-request';
import { ImageType } from '@app/ui/services/media/image-type';
import { seeds } from '../../core/feature';
import { users } from '../accounts/users';
import { drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { domainRequests, emptySite, websiteContacts, websiteLocations, websites } from './websites';

/**
 * Account ids, matched to the names by position, so a name and its number have to be moved
 * together.
 */
const [OLIVIA, MARCUS, RAFAEL, HANNAH] = [1, 2, 12, 8];
const [INES, HUGO, LEONA, OSKAR, PETRA] = [15, 16, 17, 18, 19];
/** Landlords of the past year, for a second page. */
const REGISTERED = [9001, 9007, 9013, 9019, 9025, 9031, 9037, 9043];

/**
 * Each row starts from the empty site and states only what differs. An account without a row here
 * gets one from siteOf when it is first needed.
 */
export const websiteSeeds = seeds(websites, () => [
  {
    ...emptySite,
    id: 1,
    accountId: OLIVIA,
    title: 'Bennett Homes',
    description:
      '<p>We let a handful of houses and flats that we look after ourselves, in Austin and around it.</p><p>Whoever rents from us has a person to call, a repair within two days, and a home that was checked from roof to cellar before the keys change hands.</p>',
    socials: {
      facebook: 'https://www.facebook.com/bennett.homes',
      twitter: null,
      linkedin: 'https://www.linkedin.com/company/bennett-homes',
    },
    display_team_members: true,
    team_member_ids: [3],
  },
  { ...emptySite, id: 2, accountId: MARCUS, theme: 'blue', title: 'Reed Property Management' },
  { ...emptySite, id: 3, accountId: RAFAEL, theme: 'slate', title: 'Costa Rentals' },
]);

/**
 * The account is repeated beside the site because visibility is judged by accountId, while the
 * site finds its contacts by website_id. The last one has no phone, which shows the null case.
 */
export const websiteContactSeeds = seeds(websiteContacts, () => [
  { id: 1, accountId: OLIVIA, website_id: 1, first_name: 'Olivia', last_name: 'Bennett', phone: '15125550110' },
  { id: 2, accountId: OLIVIA, website_id: 1, first_name: 'Jonah', last_name: 'Pryce', phone: '15125550142' },
  { id: 3, accountId: OLIVIA, website_id: 1, first_name: 'Marisol', last_name: 'Vega', phone: null },
]);

const office = (street_address: string, city: string, state: string, zip: string) => ({ street_address, city, state, zip, country: 'US' });

/**
 * The second office lacks a name and a second phone, so both forms of the optional fields occur.
 */
export const websiteLocationSeeds = seeds(websiteLocations, () => [
  {
    id: 1,
    accountId: OLIVIA,
    website_id: 1,
    name: 'South Congress office',
    address: office('1904 South Congress Avenue', 'Austin', 'TX', '78704'),
    phone: '15125550100',
    phone_2: '15125550101',
  },
  {
    id: 2,
    accountId: OLIVIA,
    website_id: 1,
    name: null,
    address: office('77 Wynkoop Street', 'Denver', 'CO', '80202'),
    phone: '13035550177',
    phone_2: null,
  },
]);

/** What the staff have been asked for so far. */
export const domainRequestSeeds = seeds(domainRequests, (seeded) => [
  { id: 1, accountId: RAFAEL, domain: 'www.costa-rentals.example', status: DomainRequestStatus.Active },
  { id: 2, accountId: HANNAH, domain: 'www.lindqvist-living.example', status: DomainRequestStatus.Submitted },
  { id: 3, accountId: INES, domain: 'www.falk-rentals.example', status: DomainRequestStatus.New },
  { id: 4, accountId: HUGO, domain: 'www.brandt-rentals.example', status: DomainRequestStatus.Configured },
  { id: 5, accountId: LEONA, domain: 'www.marsh-rentals.example', status: DomainRequestStatus.NotConfigured },
  { id: 6, accountId: OSKAR, domain: 'www.lund-rentals.example', status: DomainRequestStatus.Rejected },
  { id: 7, accountId: PETRA, domain: 'www.nowak-rentals.example', status: DomainRequestStatus.Deleted },
  ...REGISTERED.filter((id) => seeded.find(users, id)).map((accountId, index) => ({
    id: 8 + index,
    accountId,
    domain: `www.homes-${index + 1}.example`,
    status: index % 4 ? DomainRequestStatus.Active : DomainRequestStatus.Submitted,
  })),
]);

/**
 * One cover and six gallery pictures, numbered 97_000 to 97_006. The cover has index 0, so the
 * gallery takes positions 1 to 6.
 */
export const websitePictures = seeds(files, [97_000, 97_049], (seeded) =>
  ['cover', ...Array.from({ length: 6 }, () => 'gallery')].map((place, index) => {
    const type = place === 'cover' ? ImageType.PublicSiteCover : ImageType.PublicSiteGallery;
    // Indexes 0, 3 and 6 are drawn as houses, the others as homes. Index 3 gives the house numbers
    // [6, 4, 0], and index 5 gives the home numbers [1, 25], so no two pictures get the same
    // input.
    return {
      id: 97_000 + index,
      token: `website-1-${index}`,
      accountId: OLIVIA,
      type,
      position: index,
      name: 'Photo.jpg',
      ext: 'jpg',
      media: 'image/jpeg',
      size: 120_000,
      created_at: seeded.time(-40),
      owner: { type: websites.type, id: 1 },
      place: placeOf(websites.type, 1, place),
      ...(index % 3 === 0 ? drawnContent('house', [3 + index, 1 + index, 0], type) : drawnContent('home', [index % 4, 20 + index], type)),
    };
  }),
);
