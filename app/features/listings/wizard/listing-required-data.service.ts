import { Injectable, inject } from '@angular/core';
import type { Unit } from '@app/features/properties/api/unit';
import { UnitFieldRules } from '@app/features/properties/api/unit-field-rules';
import { ModalService } from '@app/ui/modal/modal.service';

export type RequiredData = 'bedrooms' | 'bathrooms' | 'size' | 'price' | 'year';

/** What nobody should be asked to rent a home without. A parking space has no bedrooms. */
export function missingData({ type, bedrooms, bathrooms, size, price, property }: Unit): RequiredData[] {
  const lacks = (field: 'beds' | 'baths' | 'size', value: number | null) => UnitFieldRules.checkPermission(type, field) && !value;
  const missing: Record<RequiredData, boolean> = {
    bedrooms: lacks('beds', bedrooms),
    bathrooms: lacks('baths', bathrooms),
    size: lacks('size', size),
    price: !price,
    year: !property.year,
  };
  return (Object.keys(missing) as RequiredData[]).filter((name) => missing[name]);
}

@Injectable({ providedIn: 'root' })
export class ListingRequiredDataService {
  private readonly modalService = inject(ModalService);

  /** Asks for what is missing, and keeps it with the home and its property. False when that was given up. */
  async openRequiredDataModal(unit: Unit): Promise<boolean> {
    if (!missingData(unit).length) return true;
    const modal = import('./listing-required-data-modal.component').then((file) => file.ListingRequiredDataModalComponent);
    return !!(await this.modalService.ask(modal, unit));
  }
}
