/*
 * Turns the template of an application into a form with one group per section, and fills the gaps
 * of incomplete templates. The groups follow the lists of sections and fields, not the template,
 * so two models always have the same shape, whatever they were built from. That allows the raw
 * value of one to be set on another.
 */
import { FormControl, FormGroup } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import {
  type ApplicationCustomization,
  type CustomizedSection,
  type FieldRule,
  applicationFields,
  canBeHidden,
  customizedSections,
  recordLimits,
} from '../../api/customization';

export type SectionForm = FormGroup<{
  fields: FormGroup<Record<string, FormGroup<{ required: FormControl<boolean> }>>>;
  shown?: FormControl<boolean>;
  minimum_records?: FormControl<number>;
}>;

const control = <Value>(value: Value) => new FormControl(value, { nonNullable: true });

function sectionForm(section: CustomizedSection, customization: ApplicationCustomization | undefined): SectionForm {
  const { fields, shown, minimum_records } = customization?.[section] ?? {};
  const rules: Readonly<Record<string, FieldRule | undefined>> = fields ?? {};
  // A field without a rule counts as not required. For pets with only a rule for the breed, every
  // other field gets false.
  const required = applicationFields[section].map((field) => [field, new FormGroup({ required: control(!!rules[field]?.required) })]);
  // Spreading false or undefined adds nothing. A section that can't be hidden thus has no `shown`
  // control, and one without limits has no `minimum_records`, instead of controls that nobody
  // could see.
  return new FormGroup({
    fields: new FormGroup(Object.fromEntries(required)),
    ...(canBeHidden(section) && { shown: control(!!shown) }),
    ...(recordLimits[section] && { minimum_records: control(minimum_records ?? 0) }),
  }) as SectionForm;
}

/** Whatever a template doesn't mention is not required, and hidden. */
export class ApplicationCustomizationFormModel extends FormModel {
  override readonly formGroup: FormGroup<Record<CustomizedSection, SectionForm>>;

  constructor(customization?: ApplicationCustomization, isEditable = true) {
    super();
    const sections = customizedSections.map((section) => [section, sectionForm(section, customization)]);
    this.formGroup = new FormGroup(Object.fromEntries(sections));
    if (!isEditable) this.formGroup.disable();
  }
}
