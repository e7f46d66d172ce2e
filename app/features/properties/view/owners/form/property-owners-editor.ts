import { Injectable, computed, inject } from '@angular/core';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { Store } from '@ngxs/store';
import { firstValueFrom } from 'rxjs';
import { PropertyOwnerApi } from '../../../api/property-owner.api';
import { PropertyState, UpdateProperty } from '../../property.state';
import { PropertyOwnersFormHelper } from './property-owners-form.helper';
import { PropertyOwnersForm } from './property-owners.form';

/** The form for the owners of the open property, wherever it stands: in the page, or in a dialog on phones. */
@Injectable()
export class PropertyOwnersEditor {
  private readonly propertyOwnerApi = inject(PropertyOwnerApi);
  private readonly store = inject(Store);
  private readonly offered = this.store.selectSignal(PropertyState.owners);

  readonly property = this.store.selectSnapshot(PropertyState.property)!;
  readonly model = new PropertyOwnersForm();
  readonly form = this.model.formGroup;
  /** Whoever may not see the contacts still sees those of the property. */
  readonly contacts = computed(() => {
    const offered = this.offered();
    const others = (this.property.owners ?? []).map(({ user }) => user).filter(({ id }) => !offered.some((contact) => contact.id === id));
    return [...offered, ...others];
  });

  constructor() {
    this.model.setOwners(this.property.owners ?? []);
    this.model.setFromProperty(this.property, inject(DateFormatService).today());
  }

  readonly save = async (changes: Entered<typeof this.form>): Promise<true> => {
    const saved = await this.propertyOwnerApi.update(this.property.id, PropertyOwnersFormHelper.toBody(changes, this.form.getRawValue()));
    // Another property may be open by now.
    if (this.store.selectSnapshot(PropertyState.property)?.id === this.property.id) {
      await firstValueFrom(this.store.dispatch(new UpdateProperty(saved)), { defaultValue: undefined });
    }
    return true;
  };
}
