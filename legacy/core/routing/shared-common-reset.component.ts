/*
 * Shows a fixed notice about the reset, with a mail link if the configuration names a support
 * address.
 */
import type { IComponentOptions } from 'angular';

/** Who stands here can't go on alone. */
export const sharedCommonReset: IComponentOptions = {
  template: `
    <h1>Your account has to be reset</h1>
    <p class="m-t-15">Please contact our support team. They will set it up anew with you.</p>
    <p class="m-t-15" ng-if="::$ctrl.email"><a ng-href="mailto:{{ ::$ctrl.email }}">{{ ::$ctrl.email }}</a></p>
  `,
  controller: [
    'AppConfigService',
    function (this: { email?: string }, { supportEmail }: { supportEmail?: string }) {
      // The template's one-time bindings stop watching once this has a value.
      this.email = supportEmail;
    },
  ],
};
