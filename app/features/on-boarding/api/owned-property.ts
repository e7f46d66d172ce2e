import type { StoredFile } from '@app/core/model/stored-file';
import type { Unit } from '@app/features/properties/api/unit';

/** What owners are shown of a property that somebody manages for them. */
export interface OwnedProperty {
  id: number;
  name: string;
  fullAddress: string;
  currency: string;
  avatar: StoredFile | null;
  units: Pick<Unit, 'price' | 'bedrooms' | 'bathrooms'>[];
}
