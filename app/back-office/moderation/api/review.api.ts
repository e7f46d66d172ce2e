/*
 * Reads reviews for staff and sends the decision to publish or decline them. Reads go through an
 * inner record API that shapes filters, fields and relations, while decisions go straight to the
 * HTTP service. Lists ask for less about each user than the single review does.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Model } from '@app/core/http/api-record';
import type { Pagination } from '@app/core/http/json-api.service';
import { ReadApi } from '@app/core/http/resource-api';
import { type Observable, firstValueFrom } from 'rxjs';
import { type ReviewRecord, ReviewStatus, ReviewWith } from './review';

type Id = number | string;

export type Review = Model<ReviewRecord>;

export class ReviewApiConfig {
  static readonly ENDPOINT = '/admin/reviews';
  /**
   * The two decision paths below extend this one: id 8 gives /admin/reviews/8/publish.
   */
  static readonly ITEM = (id: Id) => `${ReviewApiConfig.ENDPOINT}/${id}`;
  static readonly PUBLISH = (id: Id) => `${ReviewApiConfig.ITEM(id)}/publish`;
  static readonly DECLINE = (id: Id) => `${ReviewApiConfig.ITEM(id)}/decline`;
}

/**
 * Not exported, so other code reaches these records through ReviewApi and gets its choice of
 * fields and relations.
 */
@Injectable({ providedIn: 'root' })
class ReviewRecords extends ReadApi<ReviewRecord> {
  protected readonly config = ReviewApiConfig;
}

/**
 * User fields that both reads ask for. The const assertion keeps the exact names for type checks
 * but makes the list read-only, so each read spreads it into a new array.
 */
const listed = ['deleted_at', 'delete_started_at', 'email', 'mode', 'name', 'organization', 'role'] as const;

@Injectable({ providedIn: 'root' })
export class ReviewApi {
  private readonly apiService = inject(ApiService);
  private readonly records = inject(ReviewRecords);

  getList({
    display,
    page = 1,
    search,
  }: {
    display?: ReviewStatus;
    page?: number;
    search?: string;
  }): Observable<{ list: Review[]; pagination: Pagination }> {
    // Without a status, only new reviews are listed. The ?? falls back on null or undefined alone,
    // so a status whose value is 0 would still be respected.
    return this.records.getList({
      filter: { with_counts: [ReviewWith.ReceivedReviews], search, status: display ?? ReviewStatus.New },
      fields: { user: [...listed] },
      include: ['meta', 'reviewer', 'reviewer.avatar', 'reviewee', 'reviewee.avatar'],
      custom: { page },
    });
  }

  getItem(id: Id): Observable<Review> {
    // Adds the average rating of the person reviewed, and for both users the fraud status and
    // whether they are suspended.
    return this.records.getItem(id, {
      filter: { with_counts: [ReviewWith.ReceivedReviews], with_meta: [ReviewWith.AverageRevieweeRate] },
      fields: { user: [...listed, 'fraud_status', 'is_suspended'] },
      include: ['meta', 'reviewer', 'reviewer.avatar', 'reviewee', 'reviewee.avatar'],
    });
  }

  async publish(id: Id): Promise<void> {
    await firstValueFrom(this.apiService.put(ReviewApiConfig.PUBLISH(id)));
  }

  async decline(id: Id, reason: string): Promise<void> {
    // The reason goes in the body, whereas publishing sends none.
    await firstValueFrom(this.apiService.put(ReviewApiConfig.DECLINE(id), { reason }));
  }
}
