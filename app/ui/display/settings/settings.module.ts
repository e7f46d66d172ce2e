import { NgModule } from '@angular/core';
import {
  SettingsFieldsetBodyDirective,
  SettingsFieldsetDescriptionDirective,
  SettingsFieldsetDirective,
  SettingsFieldsetHeaderDirective,
  SettingsFieldsetProportionalWidthDirective,
  SettingsFieldsetTitleDirective,
} from './settings-fieldset';
import {
  SettingsItemComponent,
  SettingsItemDescriptionDirective,
  SettingsItemLinksDirective,
  SettingsItemTitleDirective,
  SettingsLayoutDirective,
  SettingsListDirective,
} from './settings-list';

/** What the templates of settings pages are made of. */
@NgModule({
  imports: [
    SettingsFieldsetBodyDirective,
    SettingsFieldsetDescriptionDirective,
    SettingsFieldsetDirective,
    SettingsFieldsetHeaderDirective,
    SettingsFieldsetProportionalWidthDirective,
    SettingsFieldsetTitleDirective,
    SettingsItemComponent,
    SettingsItemDescriptionDirective,
    SettingsItemLinksDirective,
    SettingsItemTitleDirective,
    SettingsLayoutDirective,
    SettingsListDirective,
  ],
  exports: [
    SettingsFieldsetBodyDirective,
    SettingsFieldsetDescriptionDirective,
    SettingsFieldsetDirective,
    SettingsFieldsetHeaderDirective,
    SettingsFieldsetProportionalWidthDirective,
    SettingsFieldsetTitleDirective,
    SettingsItemComponent,
    SettingsItemDescriptionDirective,
    SettingsItemLinksDirective,
    SettingsItemTitleDirective,
    SettingsLayoutDirective,
    SettingsListDirective,
  ],
})
export class SettingsModule {}
