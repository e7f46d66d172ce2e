/*
 * Turns a size name into a class and a pixel value for `--avatar-size`: `lg` gives the host the
 * class `lg` and `48px`.
 */
import { Directive, input } from '@angular/core';

export type AvatarSize = 'xs' | 'sm' | 'md' | 'lg' | 'xl' | 'xxl' | 'xxxl';

const PIXELS: Record<AvatarSize, number> = { xs: 22, sm: 28, md: 34, lg: 48, xl: 64, xxl: 96, xxxl: 160 };

/** Gives every kind of avatar the same sizes. */
@Directive({ host: { '[class]': 'size()', '[style.--avatar-size.px]': 'width()' } })
export class AvatarSizeDirective {
  readonly size = input<AvatarSize>('md');

  protected width(): number {
    return PIXELS[this.size()];
  }
}
