/*
 * Builds the form group for choosing who is given a piece of work, filled from an existing
 * assignee if there is one.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { type Assignee, AssigneeFormHelper } from './assignee';

export class AssigneeForm extends FormModel {
  override readonly formGroup;

  constructor(assignee?: Assignee | null, isRequired = false) {
    super();
    // Id "15User" of type "User" enters its control as 15; without an assignee it is null, which
    // fails once isRequired is set.
    this.formGroup = new FormGroup({
      item: new FormGroup({
        id: new FormControl(AssigneeFormHelper.getId(assignee), isRequired ? Validators.required : null),
        email: new FormControl('', Validators.email),
        role: new FormControl(assignee?.item?.role),
      }),
      shared: new FormControl(assignee?.shared),
      type: new FormControl(assignee?.type),
    });
  }
}
