import { Directive, input } from '@angular/core';

export type AvatarSize = 'xs' | 'sm' | 'md' | 'lg' | 'xl' | 'xxl';

/** Gives every kind of avatar the same sizes. */
@Directive({ host: { '[class]': 'size()', '[style.--avatar-size]': 'width()' } })
export class AvatarSizeDirective {
  readonly size = input<AvatarSize>('md');

  protected width(): string {
    return `${{ xs: 20, sm: 28, md: 34, lg: 48, xl: 64, xxl: 96 }[this.size()]}px`;
  }
}
