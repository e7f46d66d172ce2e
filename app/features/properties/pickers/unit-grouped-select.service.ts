/*
 * Words units as options of a grouped list and finds a unit again by its id. `transformToOption`
 * makes a single option, and `transformToOptions` sorts the results by group and name. Nothing is
 * kept between calls.
 */
import { Injectable } from '@angular/core';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { SelectItemLookup } from '@app/ui/forms/options/select-item-lookup';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Property } from '../api/property';
import { PropertyHelper } from '../api/property.helper';

export interface UnitWithProperty {
  id: number | string;
  name: string;
  property: Pick<Property, 'name' | 'type'>;
}

/**
 * Gives 1, -1 or 0 by plain text order: capitals come before small letters, and '10' before '2'. A
 * missing text counts as empty and comes first.
 */
const byText = (one = '', other = ''): number => Number(one > other) - Number(one < other);

/** The units of several properties in one list, under the names of these. */
@Injectable({ providedIn: 'root' })
export class UnitGroupedSelectService {
  getUnit<Unit extends { id: number | string }>(units: readonly Unit[], id: number | string | null | undefined): Unit | null {
    return SelectItemLookup.getItem(units, id)[0] ?? null;
  }

  /**
   * Single homes come first, then the groups by name, then the units within each. The sort works
   * on the new array `rows`, so the caller's list keeps its order.
   */
  transformToOptions(units: readonly UnitWithProperty[]): SelectOption<number>[] {
    const rows = units.map((unit) => ({ unit, option: this.transformToOption(unit), isMulti: PropertyHelper.isMulti(unit.property) }));
    const text = ({ unit, isMulti }: (typeof rows)[number]) => (isMulti ? unit.name : unit.property.name);
    rows.sort(
      (one, other) =>
        Number(one.isMulti) - Number(other.isMulti) || byText(one.option.group, other.option.group) || byText(text(one), text(other)),
    );
    return rows.map(({ option }) => option);
  }

  /**
   * The key is a number even if the id is a text. Only `html` is escaped, as it alone is meant as
   * markup.
   */
  transformToOption({ id, name, property }: UnitWithProperty): SelectOption<number> {
    const isMulti = PropertyHelper.isMulti(property);
    return {
      key: Number(id),
      value: PropertyHelper.getName(property, name),
      html: escapeHtml(isMulti ? name : property.name),
      group: isMulti ? property.name : $localize`Single property`,
    };
  }
}
