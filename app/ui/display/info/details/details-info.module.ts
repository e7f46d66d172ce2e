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

const pieces = [
  EDetailsInfoActionDirective,
  EDetailsInfoAvatarDirective,
  EDetailsInfoComponent,
  EDetailsInfoLabelComponent,
  EDetailsInfoSubtitleComponent,
  EDetailsInfoTitleComponent,
  EDetailsInfoTriggerDirective,
];

/** What the template of a details row is made of. */
@NgModule({ imports: pieces, exports: pieces })
export class DetailsInfoModule {}
