import { Pipe, type PipeTransform } from '@angular/core';

/** The list in the order of a property: numbers by size, texts by name, and what has none last. */
@Pipe({ name: 'orderBy' })
export class OrderByPipe implements PipeTransform {
  static transform<Item>(list: readonly Item[] | null | undefined, property: keyof Item): Item[] {
    const rank = (item: Item) => item[property] ?? undefined;
    return [...(list ?? [])].sort((one, other) => compare(rank(one), rank(other)));
  }

  readonly transform = OrderByPipe.transform;
}

function compare(one: unknown, other: unknown): number {
  if (one === undefined || other === undefined) {
    return Number(one === undefined) - Number(other === undefined);
  }
  return typeof one === 'string' && typeof other === 'string'
    ? one.localeCompare(other, undefined, { numeric: true })
    : Number(one) - Number(other);
}
