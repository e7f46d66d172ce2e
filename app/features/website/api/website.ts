/*
 * Types of the landlord's site, its contact persons and its offices, with no code that runs.
 * Records describe the data by attributes and relations; the Model types at the end are what the
 * rest of the program handles.
 */
import type { Model } from '@app/core/http/api-record';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { UserRecord } from '@app/core/user/user';
import type { GeoAddress } from '@app/ui/forms/address/address-formatter';
import type { WebsiteLayout, WebsiteTheme } from './website-terms';

export interface WebsiteSocials {
  facebook: string | null;
  twitter: string | null;
  linkedin: string | null;
}

/** Somebody whom visitors can turn to, beside the team. */
export interface WebsiteContactRecord {
  type: 'listing_website_contact';
  section: 'website_settings';
  attributes: { first_name: string; last_name: string; phone: string | null };
  relations: { avatar: StoredFileRecord | null };
}

export interface WebsiteLocationRecord {
  type: 'listing_website_location';
  section: 'website_settings';
  /**
   * The address is the one part an office must have; name and both phone numbers may be null.
   */
  attributes: { name: string | null; address: GeoAddress; phone: string | null; phone_2: string | null };
}

/** The site on which everybody finds a landlord's homes. Each account has one. */
export interface WebsiteRecord {
  type: 'listing_website';
  section: 'website_settings';
  attributes: {
    is_active: boolean;
    layout: WebsiteLayout;
    /** Below the organization's host. */
    subdomain: string;
    theme: WebsiteTheme;
    title: string | null;
    /** With markup. */
    description: string | null;
    socials: WebsiteSocials;
    display_team_members: boolean;
    /**
     * One switch for all contacts, since a contact carries none of its own; the next does the same
     * for offices.
     */
    display_contacts_phone: boolean;
    display_locations_phone: boolean;
  };
  /**
   * A single picture that is not there is null, whereas the lists are empty and never null.
   */
  relations: {
    logo: StoredFileRecord | null;
    cover: StoredFileRecord | null;
    gallery: StoredFileRecord[];
    team_members: UserRecord[];
    contacts: WebsiteContactRecord[];
    locations: WebsiteLocationRecord[];
  };
}

/**
 * Model puts relations directly on the object: WebsiteApi reads team_members from the site itself,
 * not from a relations key.
 */
export type Website = Model<WebsiteRecord>;
export type WebsiteContact = Model<WebsiteContactRecord>;
export type WebsiteLocation = Model<WebsiteLocationRecord>;
