/*
 * Gathers the list of chips and the single chip, so that one import brings both into a template.
 */
import { NgModule } from '@angular/core';
import { ChipControlBoxComponent } from './chip-control-box.component';
import { ChipItemComponent } from './chip-item.component';

@NgModule({ imports: [ChipControlBoxComponent, ChipItemComponent], exports: [ChipControlBoxComponent, ChipItemComponent] })
export class ChipControlModule {}
