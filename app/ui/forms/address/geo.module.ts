import { NgModule } from '@angular/core';
import { PicklineInputComponent } from '../controls/pickline-input.component';
import { PicklineLabelDirective } from '../controls/pickline-label.directive';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { GeoGroupControlComponent } from './geo-group-control.component';
import { GeoItemComponent } from './geo-item.component';
import { GeoComponent } from './geo.component';

/** What a screen with address fields needs. */
@NgModule({
  imports: [
    GeoComponent,
    GeoGroupControlComponent,
    GeoItemComponent,
    PicklineInputComponent,
    PicklineLabelDirective,
    ValidationFieldDirective,
  ],
  exports: [
    GeoComponent,
    GeoGroupControlComponent,
    GeoItemComponent,
    PicklineInputComponent,
    PicklineLabelDirective,
    ValidationFieldDirective,
  ],
})
export class GeoModule {}
