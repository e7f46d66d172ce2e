/*
 * Shows one section of the template as an accordion, with a summary line, a switch where the
 * section can be hidden, and the fields that can be required. It owns no form: the parent passes
 * in the section's group, and changes are made directly in it. Everything shown is computed from
 * the section's name and the live value of that group, so the summary follows each click before
 * anything is saved.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, viewChild } from '@angular/core';
import { AccordionIconComponent } from '@app/ui/display/accordion/accordion-icon.component';
import { AccordionStateDirective } from '@app/ui/display/accordion/accordion-state.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { PanelMainAccordionComponent, PanelMainBodyDirective } from '@app/ui/panels/panel-main.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { type CustomizedSection, applicationFields, canBeHidden, recordLimits } from '../../api/customization';
import { ApplicationSettingsService } from '../application-settings.service';
import type { SectionForm } from './application-customization.form-model';
import { customizedFieldI18n, customizedSectionI18n, summaryOf } from './customization-labels';

/** Whether applicants see one section, and what of it they must fill in. */
@Component({
  selector: 'application-settings-customization-section',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccordionIconComponent, PanelMainAccordionComponent, PanelMainBodyDirective, PanelPieceDirective, PicklineFormsModule],
  templateUrl: './application-settings-customization-section.component.html',
  styleUrl: './application-settings-customization-section.component.css',
})
export class ApplicationSettingsCustomizationSectionComponent {
  readonly section = input.required<CustomizedSection>();
  readonly parentFormGroup = input.required<SectionForm>();

  private readonly applicationSettingsService = inject(ApplicationSettingsService);
  private readonly accordion = viewChild.required(AccordionStateDirective);
  /**
   * Given as a function because a required input can't be read yet while the fields are
   * initialized.
   */
  private readonly value = controlValueSignal(() => this.parentFormGroup());

  protected readonly title = computed(() => customizedSectionI18n[this.section()]);
  protected readonly fields = computed(() => {
    const labels: Readonly<Record<string, string>> = customizedFieldI18n[this.section()];
    return applicationFields[this.section()].map((name) => ({ name, label: labels[name] }));
  });
  protected readonly summary = computed(() => summaryOf(this.section(), this.value()));
  protected readonly hasSwitch = computed(() => canBeHidden(this.section()));
  /**
   * A section that can't be hidden has no `shown` value, which would read as hidden; it counts as
   * shown by this first check.
   */
  protected readonly isShown = computed(() => !this.hasSwitch() || !!this.value().shown);
  protected readonly options = computed(() => {
    const limits = recordLimits[this.section()];
    // The limits are a pair, least and most, spread into the two parameters. A section without
    // limits gives undefined, so there are no options to offer.
    return limits && this.applicationSettingsService.getMinimumRecordOptions(...limits);
  });

  constructor() {
    effect(() => {
      // Closes the accordion once the section is hidden, so that no fields stay open for something
      // applicants don't see. Switching it on again does not open it.
      if (!this.isShown()) this.accordion().isOpen.set(false);
    });
  }
}
