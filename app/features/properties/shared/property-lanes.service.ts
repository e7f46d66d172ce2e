import { Injectable, inject } from '@angular/core';
import type { ListAnswer } from '@app/ui/patterns/list/list-page';
import type { LoadLane } from '@app/ui/patterns/list/lane-rows.component';
import { type PluralForms, pluralForm } from '@app/ui/services/text/plural-form';
import { type Observable, map } from 'rxjs';
import type { PropertyRecord } from '../api/property';
import { PropertyApi } from '../api/property.api';
import { PropertySelectHelper } from '../api/property-select.helper';

type Counted = Required<PropertyRecord['filters']>['with_counts_filters'];

/** What a list holds of one property. */
export interface PropertyLane<Row> {
  /** None for what belongs to no property. */
  id?: string;
  title: string;
  /** "( 3 Keys )" */
  subtitle: string;
  /** Another one after every change: the rows load anew then. */
  load: LoadLane<Row>;
}

export interface LanesQuery<Filter, Row> {
  /** Finds the properties, by what the host counts at each: `{ keys: filter }`. */
  counted: Counted;
  noun: PluralForms;
  /** Of the list. That of a lane names its property too. */
  filter: Filter;
  custom: { page?: number; take?: number };
  load: (filter: Filter, page: { page: number; take: number }) => Observable<ListAnswer<Row>>;
}

/** Nothing while a list stands in no lanes. */
export const lanesIn = <Row>(rows: readonly (Row | PropertyLane<Row>)[]): readonly PropertyLane<Row>[] | undefined =>
  rows.every((row): row is PropertyLane<Row> => typeof row === 'object' && !!row && 'load' in row) ? rows : undefined;

export const countInLane = (count: number, noun: PluralForms): string => `( ${count} ${pluralForm(count, noun)} )`;

/** The rows of a list under the properties to which they belong. `property-lanes` draws them. */
@Injectable({ providedIn: 'root' })
export class PropertyLanesService {
  private readonly propertyApi = inject(PropertyApi);

  getList<Filter extends { unit_id?: readonly (number | string)[] | null }, Row>({
    counted,
    noun,
    filter,
    custom,
    load,
  }: LanesQuery<Filter, Row>): Observable<ListAnswer<PropertyLane<Row>>> {
    const [kind] = Object.keys(counted) as (keyof Counted)[];
    const properties = this.propertyApi.getItems({
      fields: { property: ['type', 'name'], units: ['name'] },
      include: ['units', 'meta'],
      custom,
      filter: { with_counts: [kind!], with_counts_filters: counted },
    });
    return properties.pipe(
      map(({ list, pagination }) => ({
        pagination,
        list: list.map((property) => ({
          id: property.id,
          title: property.name,
          subtitle: countInLane(property.meta[`${kind!}_count`] ?? 0, noun),
          load: (page) => load(PropertySelectHelper.transformToRequest(property, filter), page),
        })),
      })),
    );
  }
}
