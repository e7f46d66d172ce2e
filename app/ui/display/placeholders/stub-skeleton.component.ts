/*
 * Covers its content with a grey block whose box is set by inputs, each bound to one style of the
 * host. Projected text turns transparent but keeps its space, and assistive technology can still
 * read it. Images, or children with a colour of their own, stay visible.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A still, grey block in place of its content. */
@Component({
  selector: 'stub-skeleton',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<ng-content />`,
  host: {
    '[style.width]': 'width()',
    '[style.height]': 'height()',
    '[style.border-radius]': 'borderRadius()',
    '[style.margin]': 'margin()',
    '[style.margin-top]': 'marginTop()',
    '[style.margin-right]': 'marginRight()',
    '[style.margin-bottom]': 'marginBottom()',
    '[style.margin-left]': 'marginLeft()',
    '[style.padding]': 'padding()',
    '[style.padding-top]': 'paddingTop()',
    '[style.padding-right]': 'paddingRight()',
    '[style.padding-bottom]': 'paddingBottom()',
    '[style.padding-left]': 'paddingLeft()',
  },
  styles: `
    :host {
      display: block;
      background: #f0f4f8;
      color: transparent;
    }
  `,
})
export class StubSkeletonComponent {
  readonly width = input('100%');
  /**
   * A percentage needs a parent of definite height. In a parent sized by its content, the block is
   * just as high as what is projected into it.
   */
  readonly height = input('100%');
  readonly borderRadius = input('5px');
  readonly margin = input('');
  readonly marginTop = input('');
  readonly marginRight = input('');
  readonly marginBottom = input('');
  readonly marginLeft = input('');
  readonly padding = input('');
  readonly paddingTop = input('');
  readonly paddingRight = input('');
  readonly paddingBottom = input('');
  readonly paddingLeft = input('');
}
