import { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { JsonApiService } from '@app/core/http/json-api.service';
import { IGNORE_ERROR_NOTIFY, IGNORE_LOADING_BAR } from '@app/core/http/request-context';
import { firstValueFrom } from 'rxjs';
import type { ProductTour } from './product-tour';

/** Keeps the user's progress. Nobody who takes the tour has to know about it. */
@Injectable({ providedIn: 'root' })
export class ProductTourApi {
  static readonly TYPE = 'product_tour';
  static readonly ENDPOINT = '/product_tours';
  static readonly ITEM = (id: ProductTour['id']) => `${ProductTourApi.ENDPOINT}/${id}`;

  private readonly jsonApiService = inject(JsonApiService);

  async create(): Promise<ProductTour> {
    const { data } = await firstValueFrom(
      this.jsonApiService.post<ProductTour>(ProductTourApi.ENDPOINT, ProductTourApi.TYPE, {}, { context: quietly() }),
    );
    return data;
  }

  async update(tour: Pick<ProductTour, 'id'> & Partial<ProductTour>): Promise<ProductTour> {
    const { data } = await firstValueFrom(
      this.jsonApiService.patch<ProductTour>(ProductTourApi.ITEM(tour.id), ProductTourApi.TYPE, tour, { context: quietly() }),
    );
    return data;
  }
}

const quietly = () => new HttpContext().set(IGNORE_ERROR_NOTIFY, true).set(IGNORE_LOADING_BAR, true);
