import type { SelectOption } from '@app/ui/forms/options/select-option';

/** A property with the units for which a report can be bought. */
export interface RentabilityHome {
  key: number;
  value: string;
  units: SelectOption<number>[];
}

/** A bought report on the rents around a home. */
export interface RentabilityReport {
  pdfUrl: string;
  /** The property has no other. */
  isSingleUnit: boolean;
  /** Of the home. */
  name: string;
  unit: { id: number; property_id: number };
}
