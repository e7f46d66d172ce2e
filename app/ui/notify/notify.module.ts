import { NgModule } from '@angular/core';
import {
  NotifyBodyDirective,
  NotifyCloseBtnDirective,
  NotifyFooterDirective,
  NotifyIconDirective,
  NotifyTitleDirective,
} from './notify-slots';
import { NotifyComponent } from './notify.component';

/** What a component that draws its own notice is made of. */
@NgModule({
  imports: [
    NotifyBodyDirective,
    NotifyCloseBtnDirective,
    NotifyComponent,
    NotifyFooterDirective,
    NotifyIconDirective,
    NotifyTitleDirective,
  ],
  exports: [
    NotifyBodyDirective,
    NotifyCloseBtnDirective,
    NotifyComponent,
    NotifyFooterDirective,
    NotifyIconDirective,
    NotifyTitleDirective,
  ],
})
export class NotifyModule {}
