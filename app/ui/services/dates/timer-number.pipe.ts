/*
 * Splits seconds into minutes and a remainder, cuts each to a whole number and has NumberPadPipe
 * pad them.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { NumberPadPipe } from '../text/number-pad.pipe';

/** Seconds as minutes and seconds: 65 is 01:05. */
@Pipe({ name: 'timerNumber' })
export class TimerNumberPipe implements PipeTransform {
  static transform(this: void, seconds: number): string {
    // Minutes don't roll over into hours: 3725 gives 62:05.
    return [seconds / 60, seconds % 60].map((part) => NumberPadPipe.transform(Math.trunc(part))).join(':');
  }

  transform = TimerNumberPipe.transform;
}
