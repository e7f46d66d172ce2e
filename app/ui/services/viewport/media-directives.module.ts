/*
 * Bundles three viewport directives, so that one import brings them all. They are standalone,
 * hence imported here and not declared.
 */
import { NgModule } from '@angular/core';
import { MediaMaxDirective } from './media-max.directive';
import { MediaMinDirective } from './media-min.directive';
import { MediaMobileDirective } from './media-mobile.directive';

@NgModule({
  imports: [MediaMobileDirective, MediaMaxDirective, MediaMinDirective],
  exports: [MediaMobileDirective, MediaMaxDirective, MediaMinDirective],
})
export class MediaDirectivesModule {}
