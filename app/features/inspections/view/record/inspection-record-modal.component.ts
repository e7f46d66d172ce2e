/*
 * Dialog to add a record to a room or to change one, depending on whether a record is handed in.
 * The form model decides which controls are active, and the template shows the matching ones: a
 * free title for the room "Other", a choice of elements for the rest. Submitting calls save, and
 * the answer of the server closes the dialog as its result. The styles are not encapsulated, so
 * the class names in them apply to the whole document.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, inject } from '@angular/core';
import { inBackground } from '@app/core/http/request-context';
import { RoomKindLabels } from '@app/features/properties/api/unit-labels';
import { RoomKind } from '@app/features/properties/api/unit-terms';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { InspectionElement, InspectionSection } from '../../api/inspection';
import { elementsOfRoom, inspectionConditionEStatus, inspectionRecordTypeI18n } from '../../api/inspection-labels';
import { InspectionCondition } from '../../api/inspection-terms';
import { InspectionItemSectionRecordApi } from '../../api/inspection.api';
import { InspectionViewAttachmentFormComponent } from './inspection-view-attachment-form.component';
import { InspectionRecordFormModel } from './inspection-record.form';

/**
 * Without a record the dialog adds one to the section; with a record it edits that one.
 */
export interface RecordData {
  section: InspectionSection;
  record?: InspectionElement;
}

/** Records the condition of one element of a room. */
@Component({
  selector: 'inspection-record-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InspectionViewAttachmentFormComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [edits]="record" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title>{{ heading }}</modal-title>
      <modal-body>
        @if (isTitled) {
          <pickline-input
            data-test="title"
            formControlName="title"
            i18n-label
            i18n-placeholder
            label="What is it?"
            name="title"
            placeholder="Garage door"
            validationField
          />
        } @else {
          <pickline-select
            data-test="type"
            formControlName="type"
            i18n-label
            label="Element"
            name="type"
            validationField
            [options]="elements"
          />
        }
        <div>
          <p class="pkl-label" i18n id="inspection-condition">Condition</p>
          <control-radio-group
            aria-labelledby="inspection-condition"
            class="conditions"
            data-test="condition"
            formControlName="condition"
            name="condition"
            validationField
          >
            @for (condition of conditions; track condition.key) {
              <control-radio-box [attr.data-test]="condition.key" [class]="condition.key" [key]="condition.key"
                ><span><i aria-hidden="true" [class]="condition.icon"></i> {{ condition.text }}</span></control-radio-box
              >
            }
          </control-radio-group>
        </div>
        <inspection-view-attachment-form [parentFormGroup]="form" />
        <pickline-textarea
          data-test="description"
          formControlName="description"
          i18n-label
          label="Description"
          name="description"
          validationField
        />
        @if (value().condition !== Condition.Good) {
          <pickline-switch data-test="need-to-create-mr" formControlName="need_to_create_mr" i18n
            >Report it for repair when I sign</pickline-switch
          >
        }
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" type="submit">{{ submitText }}</button>
      </modal-footer>
    </form>
  `,
  // The choices belong to the kit.
  encapsulation: ViewEncapsulation.None,
  styleUrl: './inspection-record-modal.component.css',
})
export class InspectionRecordModalComponent extends ModalBase<RecordData, InspectionElement> {
  private readonly inspectionItemSectionRecordApi = inject(InspectionItemSectionRecordApi);
  /**
   * Section and record stand first, since the heading, the options and the form below are built
   * from them once, on creation.
   */
  private readonly section = this.modalRef.data.section;
  protected readonly record = this.modalRef.data.record;

  /**
   * Lets the template compare with InspectionCondition.Good by name.
   */
  protected readonly Condition = InspectionCondition;
  protected readonly heading = RoomKindLabels[this.section.key];
  protected readonly submitText = this.record ? $localize`Update` : $localize`Add`;
  /**
   * Must stay the same test as in InspectionRecordFormModel, which disables the control that is
   * not used. If they differed, the dialog would show a disabled field and hide the required one.
   */
  protected readonly isTitled = this.section.key === RoomKind.Other;
  /**
   * Worked out for "Other" as well, where the select is not shown, so elementsOfRoom needs a list
   * for that room too, even an empty one; map would throw without it.
   */
  protected readonly elements = elementsOfRoom[this.section.key].map((key) => ({ key, value: inspectionRecordTypeI18n[key] }));
  /**
   * Joins each condition with its icon and text. The key is also used as a class of the radio box,
   * so the stylesheet depends on these values.
   */
  protected readonly conditions = Object.values(InspectionCondition).map((key) => ({ key, ...inspectionConditionEStatus[key] }));
  /**
   * Takes the room as well as the record, because the room alone decides whether the type or the
   * title is required.
   */
  protected readonly form = new InspectionRecordFormModel(this.section.key, this.record).formGroup;
  /**
   * A signal, so that the repair switch appears and goes as soon as another condition is chosen.
   * It is hidden for Good, the condition for which the form model also disables its control.
   */
  protected readonly value = controlValueSignal(this.form);

  /**
   * An arrow function, as the form calls it through [send] and it needs `this`. The section comes
   * from the modal's data and not from a control, so a record cannot be moved to another room
   * here.
   */
  protected readonly save = (entered: Entered<typeof this.form>) => {
    const body = { ...entered, section_id: this.section.id };
    // The same test that picks the text of the submit button: an existing record is updated by its
    // id, otherwise a new one is created. Both send the same body.
    return this.record
      ? this.inspectionItemSectionRecordApi.update(this.record.id, body, inBackground())
      : this.inspectionItemSectionRecordApi.create(body, inBackground());
  };
}
