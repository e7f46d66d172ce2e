import { Pipe, type PipeTransform } from '@angular/core';
import { EMPTY_MARK } from '../../services/text/empty-mark';

/** An address as records of properties and contacts hold it. */
export interface Address {
  address1?: string | null;
  address2?: string | null;
  city?: string | null;
  state?: string | null;
  zip?: string | null;
}

/** All on one line, with or without its street. */
@Pipe({ name: 'address' })
export class AddressPipe implements PipeTransform {
  static transform(address: Address | null | undefined, isWithoutStreet = false): string {
    const { address1, address2, city, state, zip } = address ?? {};
    const parts = [!isWithoutStreet && address1, city, [state, zip].filter(Boolean).join(' '), address2];
    return parts.filter(Boolean).join(', ') || EMPTY_MARK;
  }

  readonly transform = AddressPipe.transform;
}
