import { Injectable } from '@angular/core';
import { inBackground } from '@app/core/http/request-context';
import { ResourceApi, type Written } from '@app/core/http/resource-api';
import type { ProductTour, ProductTourRecord } from './product-tour';

/** Keeps the user's progress. Nobody who takes the tour has to know about it. */
@Injectable({ providedIn: 'root' })
export class ProductTourApi extends ResourceApi<ProductTourRecord> {
  static readonly TYPE = 'product_tour';
  static readonly ENDPOINT = '/product_tours';
  static readonly ITEM = (id: ProductTour['id']) => `${ProductTourApi.ENDPOINT}/${id}`;

  protected readonly config = ProductTourApi;

  override create(tour: Written<ProductTourRecord> = {}) {
    return super.create(tour, inBackground());
  }

  override update(id: ProductTour['id'], changes: Written<ProductTourRecord>) {
    return super.update(id, changes, inBackground());
  }
}
