/*
 * Shows one block of configuration values as a form with its own save. The controls are built
 * once, on init, from the block's fields and the validations that came with each value. They start
 * at null, and the stored values are handed to the settings form, which calls save with what was
 * entered. After that the saved output tells the parent, whose fresh config flows back in through
 * stored. In a block with a client id, a client secret and a switch, the switch also follows the
 * other two.
 */
import { ChangeDetectionStrategy, Component, type OnInit, computed, inject, input, output } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { BackendValidationMapper } from '@app/ui/forms/validation/validators/backend-validation-mapper';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import type { ConfigurationMap } from '../api/company-configuration';
import type { CompanyBlock } from '../api/company-fields';
import { CompanyApi } from '../api/company.api';
import { CompanyFieldComponent } from './company-field.component';

/** Some values that belong together, saved by themselves. */
@Component({
  selector: 'company-configuration-block',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CompanyFieldComponent,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    PicklineFormsModule,
    SettingsFormComponent,
    SettingsModule,
  ],
  template: `
    <form settingsForm [formGroup]="form" [send]="save" [stored]="stored()" (sent)="saved.emit()">
      <settings-fieldset-title>{{ block().title }}</settings-fieldset-title>
      @if (block().description; as description) {
        <settings-fieldset-description data-test="description">{{ description }}</settings-fieldset-description>
      }
      <div class="grid-form">
        @for (key of keys; track key) {
          <company-field [control]="form.controls[key]!" [field]="block().fields[key]!" [key]="key" />
        }
      </div>
      @if (block().explanation; as explanation) {
        <explanation-message data-test="explanation">
          <explanation-message-description>{{ explanation }}</explanation-message-description>
        </explanation-message>
      }
    </form>
  `,
})
export class CompanyConfigurationBlockComponent implements OnInit {
  readonly block = input.required<CompanyBlock>();
  readonly company = input.required<string>();
  readonly config = input.required<ConfigurationMap>();
  readonly saved = output();

  private readonly companyApi = inject(CompanyApi);

  protected keys: string[] = [];
  protected readonly form = new FormGroup<Record<string, FormControl<unknown>>>({});
  /**
   * A key that the configuration lacks gives null, so each field of the block has an entry here,
   * the same null its control starts with.
   */
  protected readonly stored = computed(() =>
    Object.fromEntries(Object.keys(this.block().fields).map((key) => [key, this.config()[key]?.value ?? null])),
  );

  /**
   * Required inputs can't be read before they are set, so the controls wait for this hook instead
   * of being made in a field initializer.
   */
  ngOnInit(): void {
    this.keys = Object.keys(this.block().fields);
    for (const key of this.keys) {
      // A field whose key isn't in the configuration gets no validators.
      const validators = BackendValidationMapper.mapBackendValidation(this.config()[key]?.validations ?? []);
      this.form.addControl(key, new FormControl<unknown>(null, validators), { emitEvent: false });
    }
    // Comes after the loop, since it looks up the controls that the loop adds.
    this.followCredentials();
  }

  /**
   * Disabled switches are sent as false if they are stored as on. When the stored
   * "services.google.enabled" is true and its secret is emptied, the switch is disabled and false
   * goes along for it; were it stored as false, nothing would be added. The false values are
   * spread last, so they win over what was entered.
   */
  protected readonly save = (entered: object) => {
    // A switch that nobody can press was put off by what is missing beside it.
    const off = this.keys.filter((key) => this.form.controls[key]!.disabled && this.stored()[key]);
    return this.companyApi.updateConfig(this.company(), { ...entered, ...Object.fromEntries(off.map((key) => [key, false])) });
  };

  /** A provider without a client or its secret can't let anybody in. */
  private followCredentials(): void {
    // Keys are matched by their end, so "services.google.client_id" is found whatever provider it
    // names. The first match in the order of the fields counts.
    const find = (end: string) => this.form.controls[this.keys.find((key) => key.endsWith(end)) ?? ''];
    const [client, secret, isOn] = [find('.client_id'), find('.client_secret'), find('.enabled')];
    // A block that lacks one of the three has nothing to tie together.
    if (!client || !secret || !isOn) return;
    // Typing marks a control dirty before its value changes, which tells an edit from a value that
    // was filled in by code. An edit that completes the pair turns the switch on, and one that
    // empties either half turns it off. A filled-in value decides just whether the switch can be
    // pressed, so a stored "off" stays off.
    const follow = (isChanged: boolean) => {
      const isComplete = !!client.value && !!secret.value;
      if (isChanged) isOn.setValue(isComplete, { emitEvent: false });
      if (isComplete) isOn.enable({ emitEvent: false });
      else isOn.disable({ emitEvent: false });
    };
    // The subscriptions hang on controls that this component made itself, so they need no separate
    // teardown.
    for (const control of [client, secret]) control.valueChanges.subscribe(() => follow(control.dirty));
  }
}
