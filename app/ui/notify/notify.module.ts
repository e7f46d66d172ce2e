import { NgModule } from '@angular/core';
import {
  NotifyBodyDirective,
  NotifyCloseBtnDirective,
  NotifyFooterDirective,
  NotifyIconDirective,
  NotifyTitleDirective,
} from './notify-slots';
import { NotifyComponent } from './notify.component';

const pieces = [
  NotifyBodyDirective,
  NotifyCloseBtnDirective,
  NotifyComponent,
  NotifyFooterDirective,
  NotifyIconDirective,
  NotifyTitleDirective,
];

/** What a component that draws its own notice is made of. */
@NgModule({ imports: pieces, exports: pieces })
export class NotifyModule {}
