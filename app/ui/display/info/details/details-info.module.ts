import { NgModule } from '@angular/core';
import {
  EDetailsInfoActionDirective,
  EDetailsInfoAvatarDirective,
  EDetailsInfoLabelComponent,
  EDetailsInfoSubtitleComponent,
  EDetailsInfoTitleComponent,
  EDetailsInfoTriggerDirective,
} from './e-details-info-parts';
import { EDetailsInfoComponent } from './e-details-info.component';

/** What the template of a details row is made of. */
@NgModule({
  imports: [
    EDetailsInfoActionDirective,
    EDetailsInfoAvatarDirective,
    EDetailsInfoComponent,
    EDetailsInfoLabelComponent,
    EDetailsInfoSubtitleComponent,
    EDetailsInfoTitleComponent,
    EDetailsInfoTriggerDirective,
  ],
  exports: [
    EDetailsInfoActionDirective,
    EDetailsInfoAvatarDirective,
    EDetailsInfoComponent,
    EDetailsInfoLabelComponent,
    EDetailsInfoSubtitleComponent,
    EDetailsInfoTitleComponent,
    EDetailsInfoTriggerDirective,
  ],
})
export class DetailsInfoModule {}
