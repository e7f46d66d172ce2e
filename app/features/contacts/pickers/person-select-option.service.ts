/*
 * Turns persons who are no contact records into select options, with the email as a note that
 * tells namesakes apart: Ada Berg becomes `Ada Berg`.
 */
import { Injectable } from '@angular/core';
import type { SelectOption } from '@app/ui/forms/options/select-option';

interface Person {
  id: number | string;
  first_name: string;
  last_name: string;
  email: string;
}

@Injectable({ providedIn: 'root' })
export class PersonSelectOptionService {
  transformToOptions(persons: readonly Person[]): SelectOption[] {
    return persons.map(({ id, first_name, last_name, email }) => ({ key: id, value: `${first_name} ${last_name}`, note: email }));
  }
}
