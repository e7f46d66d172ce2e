/*
 * Gives the controls of legacy forms their common bindings and lifecycle. On init it fills in
 * defaults and subscribes to the server's messages for its name, after linking it lets FormService
 * prepare the host and its input, and on destroy it ends the subscription.
 */
import { PicklineLabelStyle } from '@app/ui/forms/controls/pickline-style.options';
import type { IAttributes } from 'angular';
import type { FormService } from './form.service';

/** What every control over the control kit takes. */
export const picklineFieldBindings = {
  model: '=',
  required: '<?',
  disabled: '<?',
  errors: '<?',
  labelStyle: '<?',
  name: '@',
  label: '@?',
  change: '&?',
  blur: '&?',
};

/** Base of the controls of legacy forms. */
export abstract class PicklineFieldBase {
  static readonly $inject: readonly string[] = ['$element', '$attrs', 'FormService'];

  model?: string;
  required?: boolean;
  disabled?: boolean;
  /** What the server has against the value. */
  errors?: string[];
  labelStyle?: PicklineLabelStyle;
  name!: string;
  label?: string;
  change?: (locals?: object) => void;
  blur?: (locals?: object) => void;

  private stopListening?: () => void;

  constructor(
    private readonly $element: JQLite,
    private readonly $attrs: IAttributes,
    private readonly formService: FormService,
  ) {}

  $onInit(): void {
    this.required ??= false;
    this.disabled ??= false;
    this.labelStyle ??= PicklineLabelStyle.Stacked;
    // A formSuccess event calls this without messages, which sets errors back to undefined.
    this.stopListening = this.formService.errorCompile(this.name, (errors) => (this.errors = errors));
  }

  $postLink(): void {
    // Copying attributes needs the input to exist, so this can't move to the init hook.
    this.formService.preCompile(this.$element, this.$attrs);
    this.formService.postCompile(this.$element);
  }

  $onDestroy(): void {
    this.stopListening?.();
  }
}
