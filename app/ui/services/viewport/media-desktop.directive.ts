/*
 * Renders its template while `mediaDesktop$` reports a match; subscribing and rendering are left
 * to `MediaIfDirective`.
 */
import { Directive } from '@angular/core';
import { DirectiveIfService } from './directive-if.service';
import { MediaIfDirective } from './media-if.directive';

/**
 * The service holds the state of one template, so each directive needs its own.
 */
@Directive({ selector: '[mediaDesktop]', providers: [DirectiveIfService] })
export class MediaDesktopDirective extends MediaIfDirective {
  protected isMatched() {
    return this.mediaService.mediaDesktop$;
  }
}
