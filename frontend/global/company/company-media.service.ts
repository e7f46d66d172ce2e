import { Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class CompanyMediaService {
  /** The address of an organization's image: of the page's own one, unless another is named. */
  getMediaFile(key: string, companyId = window.company.id): string {
    const address = window.company.config.media[companyId]?.[key]?.file_url;
    if (!address) console.error(`[companyImageUrl]: Key "${key}" is not among the media of "${companyId}"`);
    return address ?? '';
  }
}
