import { Pipe, type PipeTransform } from '@angular/core';
import { parsePhoneNumberFromString } from 'libphonenumber-js';

/** A stored phone number as people read it. What is no phone number stays as it is. */
@Pipe({ name: 'phoneMask' })
export class PhoneMaskPipe implements PipeTransform {
  static transform(phone: string): string {
    return parsePhoneNumberFromString(phone.startsWith('+') ? phone : `+${phone}`)?.formatInternational() ?? phone;
  }

  readonly transform = PhoneMaskPipe.transform;
}
