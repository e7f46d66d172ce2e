/*
 * Formats a stored area, given in square metres, in the unit of the account unless the caller
 * names another.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { MeasurementConverter } from '@app/ui/forms/controls/measurement-converter';
import { squareSymbol } from '@app/ui/services/text/square-symbol';

/** A stored area in the unit of the account, such as 1076 or "1076 sq.ft". */
@Pipe({ name: 'measurement' })
export class MeasurementPipe implements PipeTransform {
  private readonly userService = inject(UserService);

  transform(value: number | null | undefined, withSymbol = false, unit = this.userService.master().measurement): number | string {
    // Null, undefined and 0 all read as empty text, with or without the symbol, so an area not
    // filled in never shows as a zero.
    if (!value) return '';
    const area = MeasurementConverter.metersToFeet(value, unit)!;
    return withSymbol ? `${area} ${squareSymbol(unit)}` : area;
  }
}
