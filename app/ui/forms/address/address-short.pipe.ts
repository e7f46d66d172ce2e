/*
 * Joins the filled parts of an address with commas, and gives a mark when none is left.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { EMPTY_MARK } from '../../services/text/empty-mark';

const SHOWN = ['city', 'state', 'zip', 'country'];

/** The town of an address, in the order of the record. */
@Pipe({ name: 'addressShort' })
export class AddressShortPipe implements PipeTransform {
  static transform(address: object | null | undefined): string {
    // Entries come in the object's own key order; SHOWN merely selects, so reordering it changes
    // nothing.
    const parts = Object.entries(address ?? {}).filter(([key, value]) => SHOWN.includes(key) && value);
    return parts.map(([, value]) => value).join(', ') || EMPTY_MARK;
  }

  /**
   * Templates call the instance and code the static method; it uses no `this`, so both can share
   * it.
   */
  readonly transform = AddressShortPipe.transform;
}
