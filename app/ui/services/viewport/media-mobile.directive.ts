/*
 * Hands MediaIfDirective the mediaMobile$ stream as its condition, which holds below the md
 * breakpoint, up to 767.98px.
 */
import { Directive } from '@angular/core';
import { DirectiveIfService } from './directive-if.service';
import { MediaIfDirective } from './media-if.directive';

@Directive({ selector: '[mediaMobile]', providers: [DirectiveIfService] })
export class MediaMobileDirective extends MediaIfDirective {
  protected isMatched() {
    return this.mediaService.mediaMobile$;
  }
}
