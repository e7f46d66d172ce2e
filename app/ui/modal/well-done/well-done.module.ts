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

const pieces = [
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
];

/** What the template of a modal is made of that tells a success. */
@NgModule({ imports: pieces, exports: pieces })
export class WellDoneModule {}
