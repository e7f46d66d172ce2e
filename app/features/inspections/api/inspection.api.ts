/*
 * Sends inspection items and the records in them to the host. One service asks for, changes,
 * deletes and signs items, the other saves single records, and both take their paths and type
 * names from the endpoint classes above them. Creating, updating and signing ask for client, lease
 * and property along with the item, so the caller can name them without a second request. A failed
 * request rejects the promise.
 */
import { Injectable } from '@angular/core';
import type { HttpContext } from '@angular/common/http';
import type { Changes } from '@app/core/http/list-changes';
import { ReadApi, ResourceApi } from '@app/core/http/resource-api';
import type { SignatureValue } from '@app/features/documents/template/api/signature';
import { firstValueFrom } from 'rxjs';
import type { InspectionItem, InspectionItemRecord, InspectionRequest, InspectionSectionRecord } from './inspection';

type Id = number | string;

export class InspectionItemEndpoints {
  static readonly TYPE = 'inspection_item';
  static readonly ENDPOINT = '/inspections/items';
  static readonly ITEM = (id: Id) => `/inspections/items/${id}`;
  static readonly SIGN = (id: Id) => `/inspections/items/${id}/sign`;
}

export class InspectionItemSectionRecordEndpoints {
  static readonly TYPE = 'inspection_record';
  static readonly ENDPOINT = '/inspections/records';
  static readonly ITEM = (id: Id) => `/inspections/records/${id}`;
}

/** What the dialogs after a request or a signature name. */
const told = { include: 'inspection.client,inspection.lease,inspection.property' };

@Injectable({ providedIn: 'root' })
export class InspectionItemApi extends ReadApi<InspectionItemRecord> {
  protected readonly config = InspectionItemEndpoints;

  async create(body: Partial<InspectionRequest>, context?: HttpContext): Promise<InspectionItem> {
    const { ENDPOINT, TYPE } = this.config;
    return (await firstValueFrom(this.jsonApiService.post<InspectionItem>(ENDPOINT, TYPE, body, { context, params: told }))).data;
  }

  async update(id: Id, body: Changes<InspectionRequest>, context?: HttpContext): Promise<InspectionItem> {
    const { ITEM, TYPE } = this.config;
    // The id stands in the address and in the body, as JSON:API asks of a PATCH. It comes after
    // the spread, so that nothing in `body` can replace it.
    return (await firstValueFrom(this.jsonApiService.patch<InspectionItem>(ITEM(id), TYPE, { ...body, id }, { context, params: told })))
      .data;
  }

  async delete(id: Id): Promise<void> {
    await firstValueFrom(this.jsonApiService.delete(this.config.ITEM(id)));
  }

  /** `updated_at` is that of the item as the signer has seen it: the host refuses to have anything else signed. */
  async sign(id: Id, body: { signature: SignatureValue; updated_at: string }, context?: HttpContext): Promise<InspectionItem> {
    return (await firstValueFrom(this.jsonApiService.post<InspectionItem>(this.config.SIGN(id), '', body, { context, params: told }))).data;
  }
}

/** Each record is saved by itself. */
@Injectable({ providedIn: 'root' })
export class InspectionItemSectionRecordApi extends ResourceApi<InspectionSectionRecord> {
  protected readonly config = InspectionItemSectionRecordEndpoints;
  /**
   * Gives each file relation its type: `file` for photos, `avatar` for the video. `as const` keeps
   * both words as literal types, where plain `string` would be inferred.
   */
  protected override readonly written = { photos: 'file', video: 'avatar' } as const;
}
