import type { Model } from '@app/core/http/api-record';
import type { UserClientRole } from '@app/core/user/user-role';

/** Somebody in the address book of a landlord. */
export interface UserClientRecord {
  type: 'userClient';
  attributes: {
    role: UserClientRole;
    name: string;
    email: string | null;
    /** Digits, with those of the country first. */
    phone: string | null;
    website: string | null;
    /** Of the connection with the real user behind it, if there is one. */
    relation_id: number | null;
  };
}

export type UserClient = Model<UserClientRecord, number>;
