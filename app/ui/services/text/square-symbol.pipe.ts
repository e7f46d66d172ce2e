/*
 * Lets templates ask `squareSymbol` for the symbol that belongs to a unit.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { squareSymbol } from './square-symbol';

@Pipe({ name: 'squareSymbol' })
export class SquareSymbolPipe implements PipeTransform {
  readonly transform = squareSymbol;
}
