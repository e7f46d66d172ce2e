/*
 * Lets the landlord choose between a site with just the rentals page and one with a home page and
 * a contact form besides. Each entry of a constant list becomes a radio card, and the key of the
 * chosen card becomes the value of the layout control. Loading, permission and saving are left to
 * what WebsiteSettingsSection provides to the settings form.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { ControlRadioCardDescriptionDirective, ControlRadioCardTitleDirective } from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { WebsiteLayout } from '../../api/website-terms';
import { WebsiteSettingsSection } from '../website-settings-section';

/**
 * The compiler does not compare this list with the enum: a new WebsiteLayout gets no card until it
 * is added here. The texts are put together once, when the module is evaluated, so translations
 * loaded at run time have to be there before it. A title also ends up in the data-test attribute
 * of its card, so rewording or translating it changes what tests can look for.
 */
const layouts = [
  {
    key: WebsiteLayout.Basic,
    title: $localize`Rentals page`,
    description: $localize`Includes a page of your Rentals that allows applicants to view your active listings and Send a message or Request a tour.`,
  },
  {
    key: WebsiteLayout.Extended,
    title: $localize`Company website`,
    description: $localize`Includes a Rentals page as well a customisable Home page to showcase your business and your team, and a Contact Us form.`,
  },
];

/** Which pages the site has. */
@Component({
  selector: 'website-sitemap',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardTitleDirective,
    ControlRadioGroupComponent,
    PicklineFormsModule,
    SettingsFormComponent,
    SettingsModule,
  ],
  host: { class: 'section' },
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title data-test="website-sitemap-title" i18n>Website sitemap</settings-fieldset-title>
      <settings-fieldset-description data-test="website-sitemap-description" i18n>
        A sitemap is a list of pages of a website. You can select what pages you want to be included in the structure of your Listing
        website. You can change it any time.
      </settings-fieldset-description>
      <control-radio-group aria-label="Website sitemap" formControlName="layout" i18n-aria-label name="layout">
        @for (layout of layouts; track layout.key) {
          <control-radio-card [attr.data-test]="layout.title" [key]="layout.key">
            <control-radio-card-title>{{ layout.title }}</control-radio-card-title>
            <control-radio-card-description>{{ layout.description }}</control-radio-card-description>
          </control-radio-card>
        }
      </control-radio-group>
    </form>
  `,
})
export class WebsiteSitemapComponent extends WebsiteSettingsSection {
  /**
   * Puts the module's list within reach of the template, which tracks cards by key; keys therefore
   * have to stay unique.
   */
  protected readonly layouts = layouts;
  /**
   * nonNullable makes a reset without a value go back to Basic instead of null, in line with the
   * record, where layout is never null.
   */
  protected readonly form = new FormGroup({ layout: new FormControl(WebsiteLayout.Basic, { nonNullable: true }) });
}
