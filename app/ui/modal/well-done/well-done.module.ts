import { NgModule } from '@angular/core';
import { WellDoneModalComponent } from './well-done-modal.component';
import {
  WellDoneActionDirective,
  WellDoneActionsDirective,
  WellDoneDescriptionDirective,
  WellDoneFooterDirective,
  WellDoneLinkDirective,
  WellDoneModalFooterDirective,
  WellDoneSectionDescriptionDirective,
  WellDoneSectionDirective,
  WellDoneSectionGroupDirective,
  WellDoneSectionTitleDirective,
  WellDoneSeparatorDirective,
  WellDoneTitleDirective,
} from './well-done-slots';

/** What the template of a modal is made of that tells a success. */
@NgModule({
  imports: [
    WellDoneActionDirective,
    WellDoneActionsDirective,
    WellDoneDescriptionDirective,
    WellDoneFooterDirective,
    WellDoneLinkDirective,
    WellDoneModalComponent,
    WellDoneModalFooterDirective,
    WellDoneSectionDescriptionDirective,
    WellDoneSectionDirective,
    WellDoneSectionGroupDirective,
    WellDoneSectionTitleDirective,
    WellDoneSeparatorDirective,
    WellDoneTitleDirective,
  ],
  exports: [
    WellDoneActionDirective,
    WellDoneActionsDirective,
    WellDoneDescriptionDirective,
    WellDoneFooterDirective,
    WellDoneLinkDirective,
    WellDoneModalComponent,
    WellDoneModalFooterDirective,
    WellDoneSectionDescriptionDirective,
    WellDoneSectionDirective,
    WellDoneSectionGroupDirective,
    WellDoneSectionTitleDirective,
    WellDoneSeparatorDirective,
    WellDoneTitleDirective,
  ],
})
export class WellDoneModule {}
