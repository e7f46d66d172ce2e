import { NgModule } from '@angular/core';
import { MediaMaxDirective } from './media-max.directive';
import { MediaMinDirective } from './media-min.directive';
import { MediaMobileDirective } from './media-mobile.directive';

const directives = [MediaMobileDirective, MediaMaxDirective, MediaMinDirective];

@NgModule({ imports: directives, exports: directives })
export class MediaDirectivesModule {}
