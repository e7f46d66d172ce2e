/*
 * Two samples of the well-done modal: one with just a title and a description, the other with the
 * further slots for sections, links, actions and footers. Both fill the same frame component
 * through slot directives, and neither takes data or gives a typed result.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { WellDoneModalComponent } from '../well-done/well-done-modal.component';
import {
  WellDoneActionDirective,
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
} from '../well-done/well-done-slots';

/**
 * The smallest use of the frame, for comparison with the detailed sample below.
 */
@Component({
  selector: 'guideline-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [WellDoneDescriptionDirective, WellDoneModalComponent, WellDoneTitleDirective],
  template: `
    <well-done-modal>
      <well-done-title>Title</well-done-title>
      <well-done-description>Description</well-done-description>
    </well-done-modal>
  `,
})
export class GuidelineWellDoneModalComponent {}

/**
 * The template in its own file can use just the directives listed here. WellDoneTitleDirective is
 * not among them, so it has to be added before a title slot is used there. An attribute whose
 * directive is missing is ignored silently.
 */
@Component({
  selector: 'guideline-placeholder-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    WellDoneActionDirective,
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
  ],
  templateUrl: './guideline-placeholder-well-done-modal.component.html',
})
export class GuidelinePlaceholderWellDoneModalComponent {}
