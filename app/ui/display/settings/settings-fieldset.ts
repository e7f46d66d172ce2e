import { Directive } from '@angular/core';
// Directives have no styles of their own.
import './settings.css';

/** One subject of a settings page: what it is about, and beside it the fields. It may be the form itself. */
@Directive({ selector: 'settings-fieldset, [settingsFieldset]', host: { class: 'settings-fieldset' } })
export class SettingsFieldsetDirective {}

/** Gives the fields two thirds of the width, however narrow the column is. */
@Directive({ selector: '[settingsFieldsetProportionalWidth]', host: { class: 'settings-fieldset-proportional-width' } })
export class SettingsFieldsetProportionalWidthDirective {}

@Directive({ selector: 'settings-fieldset-header, [settingsFieldsetHeader]', host: { class: 'settings-fieldset-header' } })
export class SettingsFieldsetHeaderDirective {}

@Directive({
  selector: 'settings-fieldset-title, [settingsFieldsetTitle]',
  host: { class: 'settings-fieldset-title', role: 'heading', 'aria-level': '2' },
})
export class SettingsFieldsetTitleDirective {}

@Directive({ selector: 'settings-fieldset-description, [settingsFieldsetDescription]', host: { class: 'settings-fieldset-description' } })
export class SettingsFieldsetDescriptionDirective {}

@Directive({ selector: 'settings-fieldset-body, [settingsFieldsetBody]', host: { class: 'settings-fieldset-body' } })
export class SettingsFieldsetBodyDirective {}
