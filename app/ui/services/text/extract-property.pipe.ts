import { Pipe, type PipeTransform } from '@angular/core';

/** The entry of a map, such as the label of a status. */
@Pipe({ name: 'extractProperty' })
export class ExtractPropertyPipe implements PipeTransform {
  transform<Key extends PropertyKey, Value>(key: Key | null | undefined, map: Partial<Record<Key, Value>>): Value | undefined {
    return key === null || key === undefined || !Object.hasOwn(map, key) ? undefined : map[key];
  }
}
