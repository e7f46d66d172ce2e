/*
 * Draws a loading skeleton whose height follows from a button size, while its width is free.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { ButtonSize } from '../../buttons/button-base.directive';
import { LoadingSkeletonComponent } from '../../forms/controls/loading-skeleton.component';

/**
 * Being a Record over ButtonSize, the table stops compiling when a size is added without a height.
 */
const HEIGHTS: Record<ButtonSize, string> = { xs: '16px', sm: '28px', md: '34px', lg: '44px' };

/** Stands in for a button that is not there yet. */
@Component({
  selector: 'loading-btn',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LoadingSkeletonComponent],
  template: `<loading-skeleton borderRadius="4px" [height]="heights[size()]" [width]="width()" />`,
})
export class LoadingBtnComponent {
  readonly width = input('100%');
  readonly size = input<ButtonSize>('md');

  /**
   * Templates reach members of their class but not constants of the module. The default size md
   * thus gives 34px.
   */
  protected readonly heights = HEIGHTS;
}
