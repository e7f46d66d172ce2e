import { Pipe, type PipeTransform } from '@angular/core';

/** Cuts the end of a long text, or with a negative limit its beginning. */
@Pipe({ name: 'truncate' })
export class TruncatePipe implements PipeTransform {
  static transform(value: unknown, limit = 40, trail = '…', isTrailCounted = false): string {
    const text = String(value ?? '');
    const length = isTrailCounted ? limit - Math.sign(limit) * trail.length : limit;
    if (text.length <= Math.abs(length)) {
      return text;
    }
    return length < 0 ? trail + text.slice(length) : text.slice(0, length) + trail;
  }

  readonly transform = TruncatePipe.transform;
}
