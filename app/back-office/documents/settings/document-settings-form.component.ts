/*
 * Forms the top level of the scope: everywhere, or a list of states with a row for each. It holds
 * no data of its own but reads the form that the page passes in. From its value it derives whether
 * the rows are wanted and which states are taken, with null for a row that has no state yet.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { DocumentSettingsType } from '@app/features/documents/template/api/document-scope';
import { ControlRadioCardDescriptionDirective, ControlRadioCardTitleDirective } from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { DocumentSettingsStateFormComponent } from './document-settings-state-form.component';
import type { SettingsForm } from './document-settings.form';
import { documentSettingsTypeI18n } from './document-settings-labels';

/** All states, or some of them. */
@Component({
  selector: 'document-settings-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardTitleDirective,
    DocumentSettingsStateFormComponent,
    FormPageModule,
  ],
  templateUrl: './document-settings-form.component.html',
})
export class DocumentSettingsFormComponent {
  readonly parentFormGroup = input.required<SettingsForm>();

  /**
   * Makes the enum reachable from the template, which can't see imports.
   */
  protected readonly types = DocumentSettingsType;
  protected readonly labels = documentSettingsTypeI18n;
  /**
   * The input is read inside a function, as it has no value while the fields are being created.
   */
  private readonly value = controlValueSignal(() => this.parentFormGroup());
  /**
   * The same Custom value serves for states, counties and cities alike. Here it is settings_type,
   * the topmost of the three, that is compared.
   */
  protected readonly isCustom = computed(() => this.value().settings_type === DocumentSettingsType.Custom);
  /** Each state can be named once. */
  protected readonly selectedStates = computed(() => this.value().settings.map(({ state }) => state));
}
