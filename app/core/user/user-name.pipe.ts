/*
 * Makes one display name of its parts, for templates and, through the static method, for code.
 */
import { Pipe, type PipeTransform } from '@angular/core';

export interface NameParts {
  first?: string | null;
  middle?: string | null;
  last?: string | null;
  company?: string | null;
  is_company?: boolean;
}

@Pipe({ name: 'userName' })
export class UserNamePipe implements PipeTransform {
  static getName({ first, middle, last, company, is_company }: NameParts): string {
    // A company without a company name falls back to the person's.
    if (is_company && company) return company;
    // Missing parts join as empty texts: "Ann", null and "Lee" give two spaces, which the last
    // step makes one.
    return [first, middle, last].join(' ').trim().replace(/\s+/g, ' ');
  }

  transform(name: NameParts): string {
    return UserNamePipe.getName(name);
  }
}
