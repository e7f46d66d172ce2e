/*
 * Provides the parts of an overview of settings: a layout, a list, and items with title,
 * description and links. Apart from the item they are directives that merely add a class or a
 * role, so their look comes from the stylesheet imported here.
 */
import { ChangeDetectionStrategy, Component, Directive, input } from '@angular/core';
import './settings.css';

/** The page that leads to all settings. */
@Directive({ selector: 'settings-layout, [settingsLayout]', host: { class: 'settings-layout' } })
export class SettingsLayoutDirective {}

@Directive({ selector: 'settings-list, [settingsList]', host: { class: 'settings-list' } })
export class SettingsListDirective {}

/**
 * A component rather than a directive, since it needs a template to put the icon before the
 * content.
 */
@Component({
  selector: 'settings-item, [settingsItem]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'settings-item' },
  template: `
    <i aria-hidden="true" [class]="icon()"></i>
    <div><ng-content /></div>
  `,
})
export class SettingsItemComponent {
  /**
   * The whole class attribute of the icon element, which is hidden from assistive technology: the
   * title has to carry the meaning.
   */
  readonly icon = input.required<string>();
}

@Directive({
  selector: 'settings-item-title, [settingsItemTitle]',
  host: { class: 'settings-item-title', role: 'heading', 'aria-level': '2' },
})
export class SettingsItemTitleDirective {}

@Directive({ selector: 'settings-item-description, [settingsItemDescription]', host: { class: 'settings-item-description' } })
export class SettingsItemDescriptionDirective {}

@Directive({ selector: 'settings-item-links, [settingsItemLinks]', host: { class: 'settings-item-links' } })
export class SettingsItemLinksDirective {}
