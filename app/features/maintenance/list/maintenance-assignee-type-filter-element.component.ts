/*
 * Lets the user narrow a list by kind of assignee, and for service pros by single persons too. The
 * component is bound to the assignee type through its pass-through host directive, while the
 * persons sit in a second control of the same form, reached through the parent form group. A radio
 * choice writes the type, and each change of it empties the persons, so both controls have to
 * exist in the form before this element starts.
 */
import { ChangeDetectionStrategy, Component, type OnInit, inject, input, resource } from '@angular/core';
import { type FormControl, type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { ProfessionalApi } from '@app/features/contacts/professional/api/professional.api';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { getBoundControl, injectBoundControl } from '@app/ui/forms/controls/bound-control';
import { PassThroughControlDirective } from '@app/ui/forms/controls/pass-through-control.directive';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { maintenanceAssigneeTypeI18n } from '../api/maintenance-labels';
import { MaintenanceAssigneeType } from '../api/maintenance-terms';

/** The filter of a list by who does the work: somebody of the team, any service pro or some of them, or nobody. */
@Component({
  selector: 'maintenance-assignee-type-filter-element',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioGroupComponent, ControlRadioPointComponent, FilterLimitDirective, PicklineSelectComponent, ReactiveFormsModule],
  template: `
    <div class="name" i18n>Assignee</div>
    <control-radio-group deselect aria-label="Assignee" i18n-aria-label [formControl]="control">
      @for (type of types; track type.key) {
        <control-radio-point [disabled]="type.key === Type.Professional && !professionals.value()?.length" [key]="type.key">{{
          type.value
        }}</control-radio-point>
      }
    </control-radio-group>
    @if (control.value === Type.Professional) {
      <pickline-select
        allowClear
        data-test="assignee-type"
        filterLimit
        i18n-placeholder
        placeholder="All Service Pros"
        select="multiple"
        [formControl]="assignees"
        [options]="professionals.value()"
      />
    }
  `,
  styles: `
    .name {
      margin-bottom: var(--space-2);
      color: var(--ink);
      font-weight: 600;
    }

    control-radio-group {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(130px, 1fr));
      margin-bottom: 20px;
    }
  `,
  hostDirectives: [PassThroughControlDirective],
})
export class MaintenanceAssigneeTypeFilterElementComponent implements OnInit {
  readonly parentFormGroup = input.required<FormGroup<Record<string, FormControl>>>();

  private readonly binding = injectBoundControl();
  private readonly professionalApi = inject(ProfessionalApi);
  protected readonly Type = MaintenanceAssigneeType;
  protected readonly types = transMapper<MaintenanceAssigneeType>(maintenanceAssigneeTypeI18n);
  /**
   * Loads once, as the loader depends on no signal. Until the list has arrived, and also when it
   * is empty, the radio point for professionals stays disabled, because the template checks for a
   * length above zero.
   */
  protected readonly professionals = resource({ loader: async () => (await this.professionalApi.getFilter()).list });

  protected get control(): FormControl<MaintenanceAssigneeType | null> {
    return getBoundControl(this.binding);
  }

  /**
   * The key is fixed here, so the parent form must hold a control named assignee_id. The non-null
   * assertion only quiets the compiler: without that control the subscription below would fail on
   * its first change.
   */
  protected get assignees(): FormControl {
    return this.parentFormGroup().controls['assignee_id']!;
  }

  /**
   * The persons belong to the type chosen before, so any change drops them; otherwise a hidden
   * select would go on filtering by people. Values that were there at the start survive, as
   * valueChanges does not emit on subscribing. This waits for ngOnInit because the controls hang
   * on bindings that are not ready in the constructor.
   */
  ngOnInit(): void {
    this.control.valueChanges.subscribe(() => this.assignees.setValue(null));
  }
}
