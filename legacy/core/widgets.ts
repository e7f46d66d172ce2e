import type { auto } from 'angular';
import { loadLateBridges } from './bridges';
import type { TranslationService } from './translations/translation.service';

/** What the templates of a legacy page use, and their texts: put it into the `resolve` of the page's outermost state. */
export async function loadWidgets($injector: auto.IInjectorService, translationService: TranslationService): Promise<string[]> {
  const [{ widgetsModule }, names] = await Promise.all([
    import('../widgets/widgets.module'),
    loadLateBridges($injector),
    translationService.init(),
  ]);
  $injector.loadNewModules([widgetsModule.name]);
  return names;
}
loadWidgets.$inject = ['$injector', 'TranslationService'];
