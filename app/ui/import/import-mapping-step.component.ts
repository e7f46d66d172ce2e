/*
 * Prepares the assignment of file columns to the fields of the import. The form belongs to the
 * page and comes in as an input, together with the import whose titles become the options; the
 * step itself saves nothing. A change of the form's value flows through `value` into
 * `dynamicOptions`, so a column chosen for one field is no longer free for the others. A listener
 * on the surrounding form element gives a notice when it is submitted while the mapping is
 * invalid.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, ElementRef, afterNextRender, computed, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '../display/explanation-message/explanation-message.component';
import { InfoIconDirective } from '../display/status/info-icon.directive';
import { TooltipDirective } from '../display/tooltip/tooltip.directive';
import { ControlCheckboxComponent } from '../forms/checkbox/control-checkbox.component';
import { controlValueSignal } from '../forms/model/control-value-signal';
import { NotifyService } from '../notify/notify.service';
import { IMPORT_CONFIG } from './import-config';
import { ImportMappingSelectComponent } from './import-mapping-select.component';
import { type ImportMappingForm, ImportMappingHelper } from './import-mapping.helper';
import type { Import } from './import.api';

/** Which column of the file fills which field. */
@Component({
  selector: 'import-mapping-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlCheckboxComponent,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    ImportMappingSelectComponent,
    InfoIconDirective,
    ReactiveFormsModule,
    TooltipDirective,
  ],
  templateUrl: './import-mapping-step.component.html',
  styleUrl: './import-mapping-step.component.css',
})
export class ImportMappingStepComponent {
  readonly item = input.required<Import>();
  readonly form = input.required<ImportMappingForm>();

  protected readonly company = window.company.title;
  private readonly fields = inject(IMPORT_CONFIG).fields;
  /**
   * Follows the order in which the config declares its fields. Keys that look like integers would
   * move to the front, as in any object.
   */
  protected readonly rows = Object.entries(this.fields).map(([key, { label }]) => ({ key, label }));
  protected readonly requiredFields = computed(() => ImportMappingHelper.getRequiredFieldsLabel(this.form(), this.fields));

  private readonly value = controlValueSignal(this.form);
  protected readonly allOptions = computed(() => ImportMappingHelper.getSelectOptions(this.item().titles));
  protected readonly dynamicOptions = computed(() => {
    // Fields without a column contribute null, which equals no key and takes nothing away. With
    // four columns and the values 2 and null, the columns 0, 1 and 3 stay free.
    const taken = Object.values(this.value().mapped_titles);
    return this.allOptions().filter(({ key }) => !taken.includes(key));
  });

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const notifyService = inject(NotifyService);
    const destroyRef = inject(DestroyRef);
    // The form element lies outside this component, so it is looked up only after rendering, when
    // the host has its place in the document.
    afterNextRender(() => {
      const frame = host.closest('form');
      const explain = () => this.form().invalid && notifyService.error($localize`Please make sure you've matched all required fields.`);
      frame?.addEventListener('submit', explain);
      // Needs the same function object as `addEventListener`. If the listener stayed, a form that
      // outlives this step would go on giving the notice.
      destroyRef.onDestroy(() => frame?.removeEventListener('submit', explain));
    });
  }
}
