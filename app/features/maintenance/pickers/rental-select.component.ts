/*
 * Lets a tenant pick one of their rentals. `load` fetches the list, `toOptions` turns it into
 * options with readable names, and the choice leaves through `rentalChanges` as the whole rental.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { ListPicker } from '@app/ui/patterns/picker/list-picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { firstValueFrom } from 'rxjs';
import type { Rental } from '@app/features/leases/api/rental';
import { RentalApi } from '@app/features/leases/api/rental.api';

/** One of the homes that the signed-in tenant rents. */
@Component({
  selector: 'rental-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
})
export class RentalSelectComponent extends ListPicker<Rental> {
  override readonly label = input($localize`Rental`);
  override readonly placeholder = input($localize`Select a rental`);
  /**
   * On unless the parent turns it off; the transform lets this be written as a plain attribute,
   * where `preselect="false"` counts as false.
   */
  override readonly preselect = input(true, { transform: booleanAttribute });
  override readonly test = 'rental-select';

  private readonly rentalApi = inject(RentalApi);

  readonly rentalChanges = outputFromObservable(this.chosen$);

  /**
   * Takes no paging or filter values, unlike the assignee picker. `firstValueFrom` settles with
   * the first answer and rejects if the request fails.
   */
  protected load(): Promise<Rental[]> {
    return firstValueFrom(this.rentalApi.getRentals());
  }

  protected toOptions(rentals: readonly Rental[]): SelectOption[] {
    // The rental's own name goes in as the second argument, where the request tables pass the name
    // of the unit.
    return rentals.map(({ id, name, property }) => ({ key: id, value: PropertyHelper.getName(property, name) }));
  }
}
