/*
 * Serves legacy screens with the properties, units and fixed choices that their filters offer.
 * Requests go through `read`, which turns the response into a promise and puts the body under
 * `data`; `getPropertyData` and `getUnitData` take that wrapper off again and give the bare list.
 * The role prefix of the property path is asked for on each call. Amenities and pets need no
 * request, as they come from the AngularJS injector on `window`.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { withoutBar } from '@app/core/http/request-context';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { firstValueFrom } from 'rxjs';
import { type PropertyFilterOption, PropertySelectApi, PropertySelectApiConfig } from './property-select.api';

/** As requests of legacy code are answered. */
interface Answer<Item> {
  data: { list: Item[] };
}

type UnitFilterOption = Omit<PropertyFilterOption, 'type' | 'units'>;

/**
 * Drops falsy values, so `{ search: '', page: 0, take: 5 }` becomes `{ take: 5 }`. A filter for
 * which 0 or false has a meaning of its own does not get through.
 */
const given = (params: object) => Object.fromEntries(Object.entries(params).filter(([, value]) => !!value));

/** What legacy screens offer to choose from. */
@Injectable({ providedIn: 'root' })
export class PropertyOptionsService {
  private readonly apiService = inject(ApiService);
  private readonly propertySelectApi = inject(PropertySelectApi);

  get amenity(): SelectOption[] {
    return this.translate('property.options.amenity');
  }

  get pets(): SelectOption[] {
    return this.translate('property.property_pets');
  }

  getPropertyFilterData(params: object = {}): Promise<Answer<PropertyFilterOption>> {
    return this.read(PropertySelectApiConfig.LIST(this.propertySelectApi.getRolePrefix()), given(params), true);
  }

  async getPropertyData(params?: object): Promise<PropertyFilterOption[]> {
    return (await this.getPropertyFilterData(params)).data.list;
  }

  getPropertyOptions(list: readonly Pick<PropertyFilterOption, 'id' | 'name'>[]): SelectOption[] {
    return list.map(({ id, name }) => ({ key: id, value: name, html: escapeHtml(name) }));
  }

  getUnitFilterData(params: object = {}, isWithoutBar = false): Promise<Answer<UnitFilterOption>> {
    // `take` stands after the spread, so it replaces whatever `take` the caller gave.
    return this.read('/landlord/property/units/filter', { ...given(params), take: 9999 }, isWithoutBar);
  }

  async getUnitData(params?: object, isWithoutBar = true): Promise<UnitFilterOption[]> {
    return (await this.getUnitFilterData(params, isWithoutBar)).data.list;
  }

  private async read<Item>(path: string, params: object, isWithoutBar: boolean): Promise<Answer<Item>> {
    const context = isWithoutBar ? withoutBar() : undefined;
    return { data: await firstValueFrom(this.apiService.get<{ list: Item[] }>(path, { params, context })) };
  }

  private translate(key: string): SelectOption[] {
    // Without an injector on the window the choices are an empty list.
    return window.$injector?.get<(key: string) => SelectOption[]>('transAsArrayFilter')(key) ?? [];
  }
}
