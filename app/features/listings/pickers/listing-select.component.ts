import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { outputFromObservable, toObservable } from '@angular/core/rxjs-interop';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { Picker, type PickerApi } from '@app/ui/patterns/picker/picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { distinctUntilChanged, filter, map } from 'rxjs';
import { ListingApi } from '../api/listing.api';

/** As much as a choice tells. */
interface ListedHomeRecord {
  type: 'listings';
  attributes: { name: string };
  /** Some lists are about homes that have left the market, too. */
  filters: { enable_receive_online: boolean; with_unlisted: boolean; search: string };
}

/** One of the landlord's homes that are on the market: `<listing-select label="Listing" [filter]="{ enable_receive_online: true }" />`. */
@Component({
  selector: 'listing-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
})
export class ListingSelectComponent extends Picker<ListedHomeRecord> {
  override readonly test = 'select-listing';

  private readonly listingApi = inject(ListingApi);
  protected readonly api: PickerApi<ListedHomeRecord> = {
    // The host doesn't count them: one more than has been asked for means that there are others.
    getList: ({ filter: asked, custom: { page = 1, take = 0 } = {} }) => {
      return this.listingApi.getListOptions(asked ?? {}, page * take + 1).pipe(
        map(({ list }) => ({
          list: list.slice((page - 1) * take, page * take).map(({ key, value }) => ({ id: String(key), name: value })),
          pagination: { total: list.length, current_page: page, per_page: take, count: take, total_pages: page },
        })),
      );
    },
    // It may have left the market since.
    getItem: (id, _query, context) =>
      this.listingApi
        .getItem(id, { fields: { listings: [], property: ['name', 'type'], units: ['name'] }, include: ['property', 'unit'] }, context)
        .pipe(map(({ property, unit }) => ({ id: String(id), name: PropertyHelper.getName(property, unit?.name) }))),
  };
  /** A search that finds nothing doesn't mean that there are no homes. */
  readonly optionsChange = outputFromObservable(
    toObservable(this.options).pipe(
      filter((options) => !!options),
      distinctUntilChanged((_former, options) => !options.length),
    ),
  );

  protected toOption({ name }: { name: string }) {
    return { value: name };
  }
}
