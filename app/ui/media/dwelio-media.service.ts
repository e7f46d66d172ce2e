/*
 * Knows a partner record by its `largeUrl` key, which counts even with an empty value, and a
 * partner photo by its type as well.
 */
import { Injectable } from '@angular/core';
import { type MediaItem, type PartnerMediaRecord, PartnerMediaType } from './media-item';

@Injectable({ providedIn: 'root' })
export class DwelioMediaService {
  isPartner(item: MediaItem): item is PartnerMediaRecord {
    return 'largeUrl' in item;
  }

  isImage(item: MediaItem): item is PartnerMediaRecord {
    return this.isPartner(item) && item.type === PartnerMediaType.Photo;
  }
}
