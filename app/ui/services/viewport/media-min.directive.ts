/*
 * Renders its template from a breakpoint upwards, by handing the stream of `MediaService` to
 * `MediaIfDirective`.
 */
import { Directive, input } from '@angular/core';
import { DirectiveIfService } from './directive-if.service';
import { MediaIfDirective } from './media-if.directive';
import type { Breakpoint } from './media.service';

@Directive({ selector: '[mediaMin]', providers: [DirectiveIfService] })
export class MediaMinDirective extends MediaIfDirective {
  readonly mediaMin = input.required<Breakpoint>();

  /**
   * Called once on init, when the required input is already set.
   */
  protected isMatched() {
    return this.mediaService.mediaMin(this.mediaMin());
  }
}
