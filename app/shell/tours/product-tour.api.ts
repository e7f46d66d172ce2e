/*
 * Talks to the server for the tour. The record of progress goes through the inherited
 * `ResourceApi` methods, each marked with `inBackground()`, while the demo request is a plain
 * post.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { inBackground } from '@app/core/http/request-context';
import { ResourceApi, type Written } from '@app/core/http/resource-api';
import { firstValueFrom } from 'rxjs';
import type { ProductTour, ProductTourRecord } from './product-tour';

export interface DemoRequest {
  phone: string;
  message: string;
}

/** Keeps the user's progress. Nobody who takes the tour has to know about it. */
@Injectable({ providedIn: 'root' })
export class ProductTourApi extends ResourceApi<ProductTourRecord> {
  static readonly TYPE = 'product_tour';
  static readonly ENDPOINT = '/product_tours';
  static readonly ITEM = (id: ProductTour['id']) => `${ProductTourApi.ENDPOINT}/${id}`;

  protected readonly config = ProductTourApi;
  private readonly plainApi = inject(ApiService);

  /**
   * The empty default lets `ensureRecord()` make a record without naming any attribute.
   */
  override create(tour: Written<ProductTourRecord> = {}) {
    return super.create(tour, inBackground());
  }

  override update(id: ProductTour['id'], changes: Written<ProductTourRecord>) {
    return super.update(id, changes, inBackground());
  }

  /**
   * Not marked as a background request, unlike the two above. It rejects when the post fails, so
   * the caller has to deal with that.
   */
  requestDemo(request: DemoRequest): Promise<unknown> {
    return firstValueFrom(this.plainApi.post('/demo_requests', request));
  }
}
