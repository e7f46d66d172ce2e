/*
 * Wraps the shared owner fields in a modal with its own form element, title and buttons.
 * Submitting runs the editor's save, and what the form then emits as sent closes the modal and
 * becomes its result; cancelling closes it without a result from here.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { PropertyOwnersEditor } from './property-owners-editor';
import { PropertyOwnersFormFieldsComponent } from './property-owners-form-fields.component';

/**
 * The provider gives each opened modal a fresh editor, filled from the property that is in the
 * store at that moment.
 */
@Component({
  selector: 'property-owners-form-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, PropertyOwnersFormFieldsComponent],
  providers: [PropertyOwnersEditor],
  template: `
    <form edits modal [formGroup]="editor.form" [send]="editor.save" (sent)="modalRef.close($event)">
      <modal-title i18n>Owners and fees</modal-title>
      <modal-body><property-owners-form-fields /></modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
  styles: `
    /* The sections have room of their own. */
    property-owners-form-fields {
      margin: calc(-1 * var(--space-4));
    }
  `,
})
export class PropertyOwnersFormModalComponent extends ModalBase<undefined, true> {
  protected readonly editor = inject(PropertyOwnersEditor);
}
