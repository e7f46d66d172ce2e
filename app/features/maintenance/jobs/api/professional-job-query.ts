/*
 * Sets up two JSON:API queries for jobs, a full one and a short one. Both spread the caller's
 * query first and their own parts after it, so what is written later replaces what the caller
 * passed under the same key.
 */
import { JsonApiQuery } from '@app/core/http/json-api-query';
import { JobMeta, type MaintenanceBidRecord } from './maintenance-bid';

type Query = Partial<JsonApiQuery<MaintenanceBidRecord>>;

/** A job with all that a service pro learns of it. */
export class ProfessionalJobQuery extends JsonApiQuery<MaintenanceBidRecord> {
  /**
   * `fields` is taken out to be merged by type: passing `{ user: ['name'] }` replaces the whole
   * list for `user` and leaves the other types alone. `filter` and `include` are fixed here.
   */
  constructor({ fields, ...query }: Query = {}) {
    super({
      ...query,
      filter: { with_meta: Object.values(JobMeta) },
      fields: {
        user: ['name', 'role'],
        maintenance_request: ['original_id', 'title', 'text', 'due', 'priority', 'initiated_at'],
        property: ['cityAddress'],
        maintenance_request_bid_request: ['status'],
        ...fields,
      },
      include: [
        ...(['meta', 'thread', 'bid_requests', 'maintenance_request', 'maintenance_request.meta', 'maintenance_request.gallery'] as const),
        ...(['maintenance_request.property', 'maintenance_request.user_landlord'] as const),
        ...(['maintenance_request.user_landlord.verification', 'maintenance_request.user_landlord.avatar'] as const),
        ...(['maintenance_request.video', 'maintenance_request.video.preview'] as const),
      ],
    });
  }
}

/** For cards. */
export class ProfessionalJobShortQuery extends JsonApiQuery<MaintenanceBidRecord> {
  /**
   * Here it is `filter` that is merged, with `with_meta` set last so that it stays at these two
   * values.
   */
  constructor({ filter, ...query }: Query = {}) {
    super({
      ...query,
      filter: { ...filter, with_meta: [JobMeta.HasBidRequest, JobMeta.IsViewed] },
      fields: { property: ['cityAddress'], maintenance_request: ['title'] },
      include: [
        ...(['meta', 'maintenance_request', 'maintenance_request.gallery', 'maintenance_request.property'] as const),
        'maintenance_request.video.preview',
      ],
    });
  }
}
