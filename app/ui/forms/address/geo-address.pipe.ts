/*
 * Lets a template print an address as `AddressFormatter.getFormatted` writes it.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { AddressFormatter } from './address-formatter';

@Pipe({ name: 'geoAddress' })
export class GeoAddressPipe implements PipeTransform {
  readonly transform = AddressFormatter.getFormatted;
}
