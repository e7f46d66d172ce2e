/*
 * Lets the landlord write an agreement which applicants accept, and say whether they sign it, as
 * one tab of the application settings. As in the fee tab, the layout loads the settings and passes
 * them through a template to the form component. The first switch shows or hides the text and the
 * signature switch, and also decides whether the text is validated. Saving is inherited from the
 * base class.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { RichTextValidators } from '@app/ui/forms/validation/validators/rich-text-validators';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { AGREEMENT_MAX } from '../api/application-settings';
import { ApplicationSettingsLayoutComponent } from './application-settings-layout.component';
import { ApplicationSettingsSection } from './application-settings-section';

/** To what applicants agree. */
@Component({
  selector: 'application-settings-agreement',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, SettingsFormComponent, SettingsModule, VellumEditorComponent],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title i18n>Agreement</settings-fieldset-title>
      <settings-fieldset-description i18n>
        Terms of your own, which applicants accept when they submit their application. Those who have begun already keep the former ones.
      </settings-fieldset-description>
      <pickline-switch data-test="agreement-enabled" formControlName="agreement_enabled" i18n>
        Applicants accept an agreement of yours
      </pickline-switch>
      @if (value().agreement_enabled) {
        <vellum-editor data-test="agreement" formControlName="agreement" i18n-label label="Text" name="agreement" validationField />
        <pickline-switch data-test="signature-required" formControlName="signature_required" i18n>Applicants sign it</pickline-switch>
      }
    </form>
  `,
  styles: `
    pickline-switch {
      display: block;
      margin-bottom: var(--space-4);
    }
  `,
})
export class ApplicationSettingsAgreementComponent extends ApplicationSettingsSection {
  /**
   * Hiding the text and the signature switch removes their fields from the page, not their
   * controls from this group. Both keep their values, so switching the agreement off and on again
   * brings back the text that was typed. The names are those of the settings, since the changes
   * are sent under them.
   */
  protected readonly form = new FormGroup({
    agreement_enabled: new FormControl(false, { nonNullable: true }),
    agreement: new FormControl<string | null>(null),
    signature_required: new FormControl(false, { nonNullable: true }),
  });
  protected readonly value = controlValueSignal(this.form);

  constructor() {
    super();
    // While the agreement is on, the text must be there and keep to `AGREEMENT_MAX`; while it is
    // off, null or a text that is too long passes. The signature switch needs no such rule, as
    // both of its values are valid.
    this.demandWhile(() => this.value().agreement_enabled, this.form.controls.agreement, RichTextValidators.maxCharacters(AGREEMENT_MAX));
  }
}

/**
 * The template delays the form until the layout has settings to give it.
 */
@Component({
  selector: 'application-settings-terms',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ApplicationSettingsAgreementComponent, ApplicationSettingsLayoutComponent],
  template: `
    <application-settings-layout i18n-name name="Terms">
      <ng-template let-settings>
        <div class="m-panel-main-shadow"><application-settings-agreement [settings]="settings" /></div>
      </ng-template>
    </application-settings-layout>
  `,
  styles: `
    .m-panel-main-shadow {
      padding: var(--space-5);
    }
  `,
})
export class ApplicationSettingsTermsComponent {}
