/*
 * Renders its template while the viewport is below a breakpoint, by handing the stream of
 * `MediaService` to `MediaIfDirective`.
 */
import { Directive, input } from '@angular/core';
import { DirectiveIfService } from './directive-if.service';
import { MediaIfDirective } from './media-if.directive';
import type { Breakpoint } from './media.service';

@Directive({ selector: '[mediaMax]', providers: [DirectiveIfService] })
export class MediaMaxDirective extends MediaIfDirective {
  readonly mediaMax = input.required<Breakpoint>();

  /**
   * Called once on init, so the breakpoint is read a single time.
   */
  protected isMatched() {
    return this.mediaService.mediaMax(this.mediaMax());
  }
}
