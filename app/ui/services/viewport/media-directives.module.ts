import { NgModule } from '@angular/core';
import { MediaMaxDirective } from './media-max.directive';
import { MediaMinDirective } from './media-min.directive';
import { MediaMobileDirective } from './media-mobile.directive';

@NgModule({
  imports: [MediaMaxDirective, MediaMinDirective, MediaMobileDirective],
  exports: [MediaMaxDirective, MediaMinDirective, MediaMobileDirective],
})
export class MediaDirectivesModule {}
