/*
 * Asks in a dialog for a property and, if it has several units, for one of them, then passes the
 * place to the `send` function of the caller. The caller also gives the texts, so one dialog
 * serves different kinds of things. What `send` resolves to goes through `sent` to
 * `modalRef.close` and becomes the result of the dialog.
 */
import { type HttpContext } from '@angular/common/http';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { inBackground } from '@app/core/http/request-context';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { PropertyGroupMultiDirective } from '../pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '../pickers/property-group.component';
import { PropertySelectComponent } from '../pickers/property-select.component';
import { PropertySelectCreateDirective } from '../pickers/property-select-create.directive';
import { UnitSelectComponent } from '../pickers/unit-select.component';
import { chosenPlace, placeControls } from './place.controls';

export interface Assignment {
  heading: string;
  hint?: string;
  /** Of the button, for tests. */
  test: string;
  /**
   * The context has to be handed on to the request: it marks the call as one in the background,
   * whose refusal the dialog shows itself.
   */
  send: (place: ReturnType<typeof chosenPlace>, context: HttpContext) => Promise<unknown>;
}

/** To which property something is assigned, and to which of its units. */
@Component({
  selector: 'assign-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ModalModule,
    PicklineFormsModule,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    UnitSelectComponent,
  ],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title>{{ data.heading }}</modal-title>
      <modal-body>
        @if (data.hint) {
          <p>{{ data.hint }}</p>
        }
        <div [propertyGroup]="form">
          <property-select formControlName="property_id" i18n-label label="Property" name="property" propertySelectCreate validationField />
          <unit-select *propertyGroupMulti allowClear formControlName="unit_id" i18n-label label="Unit" name="unit" validationField />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn i18n type="submit" [attr.data-test]="data.test">Assign</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class AssignModalComponent extends ModalBase<Assignment, unknown> {
  /**
   * `modalRef` comes from the base class, whose fields are set before this one.
   */
  protected readonly data = this.modalRef.data;
  /**
   * `save` reads the raw value, which includes disabled controls, unlike `value`.
   */
  protected readonly form = new FormGroup(placeControls());
  /** The dialog itself says why the host refuses. */
  protected readonly save = () => this.data.send(chosenPlace(this.form.getRawValue()), inBackground());

  constructor() {
    super();
    // Added to the property alone, so the unit may stay empty and the property be assigned as a
    // whole. `addValidators` does not recompute the status by itself; in the constructor it comes
    // before the template binds the form, which does so.
    this.form.controls.property_id.addValidators(Validators.required);
  }
}
