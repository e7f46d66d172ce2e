/*
 * Joins the residents of a unit into one line, with semicolons between the entries. A unit without
 * `residents` gives an empty text.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { Unit } from '../api/unit';

/** "Ethan Brooks", and who comes next: "Ethan Brooks; Ada Lee from Jan 1, 2027" */
@Pipe({ name: 'unitResidents' })
export class UnitResidentsPipe implements PipeTransform {
  private readonly dateFormatService = inject(DateFormatService);

  transform({ residents = [] }: Pick<Unit, 'residents'>): string {
    return residents
      .map(({ from, names }) => {
        const people = names.join(', ');
        if (!from) return people;
        // Non-breaking spaces keep a date such as "Jan 1, 2027" from being split across two lines.
        const day = this.dateFormatService.format(from, 'date').replaceAll(' ', '\u00a0');
        // Without names only the day is left to tell.
        return people ? $localize`${people} from ${day}` : $localize`Let from ${day}`;
      })
      .join('; ');
  }
}
