import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { PropertyType } from '@app/features/properties/api/property-terms';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { ListPicker } from '@app/ui/patterns/picker/list-picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { leaseStatusI18n } from '../api/lease-labels';
import { type LeaseOption, LeaseSelectApi } from '../api/lease-select.api';

const homeOf = ({ property, unit }: LeaseOption): string =>
  property.type === PropertyType.Multi ? $localize`${property.name}, Unit ${unit.name}` : property.name;

/** One of the leases: those of a tenant with `[filter]="{ tenant_id }"`. */
@Component({
  selector: 'lease-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
})
export class LeaseSelectComponent extends ListPicker<LeaseOption> {
  private readonly leaseSelectApi = inject(LeaseSelectApi);
  override readonly test = 'lease-select';

  readonly leaseChange = outputFromObservable(this.chosen$);

  protected load(params: object): Promise<LeaseOption[]> {
    return this.leaseSelectApi.getOptions(params);
  }

  protected toOptions(leases: readonly LeaseOption[]): SelectOption[] {
    return leases.map((lease) => ({
      key: lease.id,
      value: $localize`${homeOf(lease)}. Lease #${lease.name} (${leaseStatusI18n[lease.lease_status]})`,
      group: homeOf(lease),
    }));
  }

  /** The lease of another tenant doesn't stay. */
  protected override settle(): void {
    if (this.keys().length && !this.chosen()) this.control.setValue(null);
    super.settle();
  }
}
