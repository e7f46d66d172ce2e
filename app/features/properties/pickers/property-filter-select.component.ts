/*
 * Adapts a flat list of property options to the paged interface of a picker, and offers a property
 * select that works on this adapter. The select inherits its behaviour from
 * PropertySelectComponent and replaces the api and the wording of an option. Both ways of reading,
 * by page and by id, request the units too and pass the results through toProperty.
 */
import { type HttpContext, HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, Injectable, forwardRef, inject } from '@angular/core';
import type { PickerApi, PickerQuery } from '@app/ui/patterns/picker/picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { map } from 'rxjs';
import type { Property, PropertyRecord } from '../api/property';
import { type PropertyFilterOption, PropertySelectApi } from '../api/property-select.api';
import { PROPERTY_SELECT } from './property-select-tokens';
import { PropertySelectComponent } from './property-select.component';

/**
 * Fills these five fields only; the cast hides that other fields of Property are undefined at run
 * time. Ids become strings, and missing units an empty list.
 */
const toProperty = ({ id, value, type, archived_at, units = [] }: PropertyFilterOption) =>
  ({
    id: String(id),
    name: value,
    type,
    archived_at,
    units: units.map((unit) => ({ id: String(unit.key), name: unit.value })),
  }) as Property;

/** The options that every role may read. They come without pages and without a way to ask for a single one. */
@Injectable({ providedIn: 'root' })
class PropertyFilterOptions implements PickerApi<PropertyRecord> {
  private readonly propertySelectApi = inject(PropertySelectApi);

  getList({ filter, custom }: PickerQuery<PropertyRecord>, context: HttpContext) {
    const { page = 1, take = 1 } = custom ?? {};
    // Pages are cut from one list that starts at the first option: page 3 of 20 gives end 60,
    // requests 61 and shows those from index 40 up to 59.
    const end = page * take;
    // One more tells whether there is another page.
    const query = { take: end + 1, with_units: true, ...(filter?.search && { search: filter.search }) };
    return this.propertySelectApi.getOptions(query, context).pipe(
      map((options) => {
        const list = options.slice(end - take, end).map(toProperty);
        // The total is the number fetched, not of all properties: on page 3 of 20, a total of 61
        // exceeds the 60 covered so far and so reveals a further page.
        return { list, pagination: { current_page: page, per_page: take, count: list.length, total: options.length, total_pages: page } };
      }),
    );
  }

  getItem(id: number | string, _query: PickerQuery<PropertyRecord>, context: HttpContext) {
    return this.propertySelectApi.getOptions({ take: 9999, with_units: true }, context).pipe(
      map((options) => {
        // The id may arrive as a string, and the strict comparison needs a number: "102" finds
        // option 102.
        const option = options.find((each) => each.id === Number(id));
        // Thrown inside map, it reaches the subscriber as an error of the stream, in the form a
        // failed request would have.
        if (!option) throw new HttpErrorResponse({ status: 404 });
        return toProperty(option);
      }),
    );
  }
}

/** For filters of lists, whoever looks at them. */
@Component({
  selector: 'property-filter-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
  providers: [{ provide: PROPERTY_SELECT, useExisting: forwardRef(() => PropertyFilterSelectComponent) }],
})
export class PropertyFilterSelectComponent extends PropertySelectComponent {
  protected override readonly api = inject(PropertyFilterOptions);

  protected override toOption({ name, archived_at }: Property) {
    return { value: name, note: archived_at ? $localize`Archived` : '' };
  }
}
