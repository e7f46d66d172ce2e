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

const pieces = [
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
];

/** What the templates of settings pages are made of. */
@NgModule({ imports: pieces, exports: pieces })
export class SettingsModule {}
