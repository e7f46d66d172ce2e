import type { Model } from '@app/core/http/api-record';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { VideoRecord } from '@app/core/model/video-record';
import type { UserRole } from '@app/core/user/user-role';
import type { ContactThreadRecord, ProvettaRecord, VerificationRecord } from '@app/features/contacts/contact/api/user-client';
import type { JobSortOrder } from '@app/ui/forms/options/job-sort-order.options';
import type { MaintenanceBidPriceType, MaintenanceJobSize, Priority } from '../../api/maintenance-terms';

/** The other side of a job, which may be a stranger. */
export interface JobPersonRecord {
  type: 'user';
  attributes: {
    name: string;
    role: UserRole;
    /** For those who are connected. */
    email: string | null;
    phone: string | null;
  };
  relations: { avatar: AvatarRecord | null; verification: VerificationRecord | null; provetta: ProvettaRecord | null };
}

export enum MaintenanceBidRequestStatus {
  Pending = 'pending',
  /** The landlord doesn't want to see it any more. */
  Ignored = 'ignored',
}

export const BID_TEXT_LIMIT = 300;

/** For how much a service pro would do the job. */
export interface MaintenanceBidRequestRecord {
  type: 'maintenance_request_bid_request';
  section: 'workorders';
  attributes: {
    bid_id: number;
    amount: number;
    price_type: MaintenanceBidPriceType;
    /** What it includes. */
    text: string | null;
    status: MaintenanceBidRequestStatus;
    created_at: string;
    /** The public page of whoever has bid, if there is one. */
    site_url: string | null;
  };
  relations: { user: JobPersonRecord | null };
}

/** As much of a request as strangers learn: the town, and nobody who lives there. */
export interface JobRequestRecord {
  type: 'maintenance_request';
  attributes: {
    original_id: number;
    title: string;
    text: string | null;
    due: string | null;
    priority: Priority;
    initiated_at: string;
  };
  relations: {
    meta: { type: 'maintenance_request_meta'; attributes: { category_full_name?: string } };
    gallery: StoredFileRecord[];
    video: VideoRecord | null;
    property: { type: 'property'; attributes: { cityAddress: string } };
    user_landlord: JobPersonRecord | null;
  };
}

/** What a list of jobs tells of each only for whoever asks. */
export enum JobMeta {
  HasBidRequest = 'has_bid_request',
  IsViewed = 'is_viewed',
  CategoryFullName = 'category_full_name',
  UnreadMessagesCount = 'unread_messages_count',
}

/** A request that is offered to the service pros nearby. */
export interface MaintenanceBidRecord {
  type: 'maintenance_request_bid';
  section: 'workorders';
  attributes: {
    /** By when it should be done. */
    date: string;
    size: MaintenanceJobSize;
    created_at: string;
    /** So many hours it is offered. */
    life_time: number;
  };
  relations: {
    /** Of the service pro who asks. */
    meta: {
      type: 'maintenance_request_bid_meta';
      attributes: {
        has_bid_request?: boolean;
        is_viewed?: boolean;
        unread_messages_count?: number;
        /** Theirs from now on: they were hired. */
        hired_request_id?: number | null;
      };
    };
    /** All for the landlord; a service pro finds the own one alone. */
    bid_requests: MaintenanceBidRequestRecord[];
    thread: ContactThreadRecord | null;
    maintenance_request: JobRequestRecord;
  };
  filters: { with_meta?: JobMeta[] };
  params: {
    /** West, south, east and north of a part of the map. */
    bounds: string;
  };
  sorts: `${JobSortOrder}`;
  written: { maintenance_request: { id: number | string }; date: string; size: MaintenanceJobSize };
}

export type MaintenanceBid = Model<MaintenanceBidRecord>;
export type MaintenanceBidRequest = Model<MaintenanceBidRequestRecord>;

/** Where a job is: in the middle of its town. */
export interface JobPoint {
  id: number;
  coordinates: [longitude: number, latitude: number];
}

/** Something has happened to a job: it was posted, somebody has bid, it has ended. */
export enum MaintenanceBidEvent {
  Changed = 'Modules\\MaintenanceRequests\\Events\\BidChanged',
}
