/*
 * Lets the user confirm with a checkbox that a property is to be deleted. The id and name arrive
 * as the data of the modal, and `delete` sends the request and answers true, the result type
 * declared to `ModalBase`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { withoutBar } from '@app/core/http/request-context';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Property } from '../api/property';
import { PropertyApi } from '../api/property.api';

@Component({
  selector: 'property-delete-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, FormFrameDirective, ModalModule, ReactiveFormsModule, ValidationFieldDirective],
  templateUrl: './property-delete-modal.component.html',
  styles: `
    ul {
      margin-bottom: var(--space-4);
    }
  `,
})
export class PropertyDeleteModalComponent extends ModalBase<Pick<Property, 'id' | 'name'>, true> {
  private readonly propertyApi = inject(PropertyApi);

  protected readonly property = this.modalRef.data;
  /**
   * Starts unticked with each new dialog, so consent to one deletion never carries over to the
   * next.
   */
  protected readonly form = new FormGroup({ isSure: new FormControl(false, FormValidators.accepted) });
  /**
   * An arrow function keeps `this` when it is passed on as a value. If the request fails, the
   * await throws and true is not returned, so no failed deletion is reported as done.
   */
  protected readonly delete = async () => {
    await this.propertyApi.delete(this.property.id, withoutBar());
    return true as const;
  };
}
