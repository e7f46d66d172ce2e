/*
 * Makes PropertyHelper.getName usable in templates, borrowing its parameter types so that both
 * signatures stay in step.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { PropertyHelper } from '../api/property.helper';

/** "Maple Court, Unit 2A" */
@Pipe({ name: 'propertyName' })
export class PropertyNamePipe implements PipeTransform {
  transform(...home: Parameters<typeof PropertyHelper.getName>): string {
    return PropertyHelper.getName(...home);
  }
}
