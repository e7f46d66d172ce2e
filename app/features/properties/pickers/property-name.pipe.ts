import { Pipe, type PipeTransform } from '@angular/core';
import type { Property } from '../api/property';
import { PropertyHelper } from '../api/property.helper';

/** "Maple Court, Unit 2A" */
@Pipe({ name: 'propertyName' })
export class PropertyNamePipe implements PipeTransform {
  transform(property: Pick<Property, 'name' | 'type'> | null | undefined, unit?: string | null): string {
    return PropertyHelper.getName(property, unit);
  }
}
