/*
 * Wraps the card formatters as AngularJS directives, whose link step loads the formatting code on
 * demand and hands it an InputTarget that writes through ngModel where there is one.
 */
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';
import type { IDirective, INgModelController } from 'angular';
import type { InputTarget } from '../input-target';

type CardFields = typeof import('./card-fields');

/** Only components can be handed to the legacy side, so these directives of its own start the same formatting. */
const legacyDirective = (format: (fields: CardFields, target: InputTarget) => void) => (): IDirective => ({
  require: '?ngModel',
  link: async (_scope, element, _attributes, model) => {
    const [fields, { InputTarget }] = await Promise.all([import('./card-fields'), import('../input-target')]);
    const setValue = (value: string) => {
      // $setViewValue changes the model without redrawing the field, hence the $render.
      const ngModel = model as INgModelController;
      ngModel.$setViewValue(value);
      ngModel.$render();
    };
    // Both arguments are given because InputTarget's defaults call inject(), which fails outside
    // an Angular injection context; undefined in place of null would bring the default back.
    format(fields, new InputTarget(element[0], model ? { control: { setValue } } : null));
  },
});

export const bridge: LegacyBridge = {
  module: 'GEN2CreditCardFormatModule',
  directives: {
    gen2CreditCardFormatNumber: legacyDirective((fields, target) => fields.formatAsCardNumber(target)),
    gen2CreditCardFormatExp: legacyDirective((fields, target) => fields.formatAsCardExpiry(target)),
    gen2CreditCardFormatCvc: legacyDirective((fields, target) => fields.formatAsCardCode(target)),
  },
};
