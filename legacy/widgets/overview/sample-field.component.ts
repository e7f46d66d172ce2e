import type { IComponentOptions } from 'angular';
import { PicklineFieldBase, picklineFieldBindings } from '../forms/pickline-field-base';

/** The least that a control over the control kit needs besides its base. */
export const sampleField: IComponentOptions = {
  bindings: picklineFieldBindings,
  controller: class extends PicklineFieldBase {},
  template: `
    <label class="form-group pkl-form pkl-keystead pkl-field" ng-class="{ error: $ctrl.errors.length }">
      <span class="pkl-label">{{ ::$ctrl.label }}</span>
      <span class="pkl-box">
        <input
          class="form-control pkl-input"
          name="{{ ::$ctrl.name }}"
          aria-invalid="{{ !!$ctrl.errors.length }}"
          ng-disabled="$ctrl.disabled"
          ng-model="$ctrl.model"
          ng-change="$ctrl.change()"
          ng-blur="$ctrl.blur()"
        />
      </span>
      <span class="pkl-error" ng-repeat="message in $ctrl.errors">{{ message }}</span>
    </label>
  `,
};
