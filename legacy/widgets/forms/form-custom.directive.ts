/*
 * Puts the server's messages on the controls of an AngularJS form and takes them off again. A
 * formError event clears the old marks, sets new ones by field name and scrolls to the first
 * invalid element, while formSuccess only clears. Both helpers walk through nested forms by way of
 * members. Apart from that, the directive answers the onExit event of the root scope, depending on
 * the state of the form.
 */
import type { IDirective, IFormController, INgModelController, IRootScopeService, IScope, ITimeoutService } from 'angular';
import { EmitterEvent } from '../../core/model/emitter-event';
import type { DeviceService } from '../../core/utils/device.service';
import type { EmitterService } from '../../core/utils/emitter.service';
import type { AnchorSmoothScrollService } from '../gestures/anchor-smooth-scroll.service';
import type { Translate } from '../texts/text-filters';

/** The mark of what the server has refused. */
const SERVER = 'server';

/** By field. */
export type FormErrors = Record<string, string[] | undefined>;

type Control = INgModelController & { errors?: string[] };
type Member = Control | IFormController;

interface FormScope extends IScope {
  form?: IFormController;
  form_error_title?: string;
}

/** Shows the server's errors at the fields of a form, and lets the user leave an untouched form without a question. */
export function formCustom(
  $rootScope: IRootScopeService,
  $timeout: ITimeoutService,
  anchorSmoothScrollService: AnchorSmoothScrollService,
  deviceService: DeviceService,
  emitterService: EmitterService,
  trans: Translate,
): IDirective<FormScope> {
  return {
    restrict: 'A',
    link(scope, element) {
      scope.form_error_title = '';
      const stopListening = $rootScope.$on('onExit', (event) => {
        // A missing form counts as untouched, since the negation of undefined is true.
        if (deviceService.isMobile || scope.form?.$submitted || !scope.form?.$dirty) event.preventDefault();
      });
      // The listener sits on the root scope, which would keep it after this scope is gone.
      scope.$on('$destroy', stopListening);

      const scrollToError = () => {
        const invalid = element[0]!.querySelector<HTMLElement>('.ng-invalid');
        if (invalid) anchorSmoothScrollService.scrollToElement(invalid);
        else anchorSmoothScrollService.scrollTop();
      };
      emitterService.listen(scope, EmitterEvent.formSuccess, () => {
        clearErrors(scope.form);
        scope.form_error_title = '';
      });
      emitterService.listen(
        scope,
        EmitterEvent.formError,
        (payload?: FormErrors & { ignoreScroll?: boolean; hideErrorTitle?: boolean }) => {
          // The two switches travel in the same object as the messages. Left in, they would count
          // as fields, and a payload with nothing but ignoreScroll would bring up the title.
          const { ignoreScroll, hideErrorTitle, ...errors } = payload ?? {};
          // Scheduled before the marks are set but run after them, so the search for invalid
          // elements finds the fields refused below. The last argument spares a digest.
          if (!ignoreScroll) void $timeout(scrollToError, 0, false);
          clearErrors(scope.form);
          setErrors(scope.form, errors as FormErrors);
          scope.form_error_title = Object.keys(errors).length && !hideErrorTitle ? trans('general.form_error_title') : '';
        },
      );
    },
  };
}
formCustom.$inject = ['$rootScope', '$timeout', 'AnchorSmoothScrollService', 'DeviceService', 'EmitterService', 'transFilter'];

const isForm = (member: Member): member is IFormController => '$addControl' in member;

/** The form's members, and those of the forms within it. */
const members = (form: IFormController): Member[] =>
  (form.$getControls() as Member[]).flatMap((member) => (isForm(member) ? [member, ...members(member)] : member));

function setErrors(form: IFormController | undefined, errors: FormErrors): void {
  if (!form || !Object.keys(errors).length) return;
  // The form is marked itself as well, so it turns invalid even if no control bears the name of a
  // refused field.
  form.$setValidity(SERVER, false, form);
  for (const member of members(form)) {
    const messages = errors[member.$name!];
    if (!messages || isForm(member)) continue;
    member.$setValidity(SERVER, false);
    // Resets only this control. The form stays dirty, so what the user typed still counts as a
    // change.
    member.$setPristine();
    member.$setUntouched();
    member.errors = messages;
  }
}

function clearErrors(form?: IFormController): void {
  if (!form) return;
  for (const member of members(form)) {
    // A control can be invalid for reasons of its own. Only the server's key is lifted below, so
    // other validators keep their say.
    if (isForm(member) || !member.$invalid) continue;
    member.$setValidity(SERVER, true);
    member.errors = [];
  }
  // Key and controller must be the same as in setErrors, or AngularJS would keep the form's own
  // mark.
  form.$setValidity(SERVER, true, form);
}
