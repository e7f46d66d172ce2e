import { Injectable, Injector, inject } from '@angular/core';
import type { SavedProperty } from './property.api';

/** For whoever needs a property before they can go on. */
@Injectable({ providedIn: 'root' })
export class FirstPropertyService {
  private readonly injector = inject(Injector);

  /** In a dialog; nothing when it is closed. */
  async create(): Promise<SavedProperty | undefined> {
    const [{ PropertyActionService }, { PropertyQuickForm }] = await Promise.all([
      import('../actions/property-action.service'),
      import('../forms/property-quick-form.model'),
    ]);
    return this.injector.get(PropertyActionService).openCreateProperty(new PropertyQuickForm().formGroup);
  }
}
