/*
 * Marks the parts that fill the header of a wizard step. Title and description only get classes
 * and roles, while the two link directives carry a button directive on the same element and keep
 * its size in step with the width of the screen.
 */
import { Directive, effect, inject } from '@angular/core';
import { LinkIconDirective } from '../../buttons/link-icon.directive';
import { LinkDirective } from '../../buttons/link.directive';
import { MediaService } from '../../services/viewport/media.service';

/**
 * The look comes from the unscoped styles of wizard-step-header, which match this class. A renamed
 * class would lose it.
 */
@Directive({
  selector: 'wizard-step-header-title, [wizardStepHeaderTitle]',
  host: { class: 'wizard-step-header-title', role: 'heading', 'aria-level': '1', 'data-test': 'title' },
})
export class WizardStepHeaderTitleDirective {}

@Directive({
  selector: 'wizard-step-header-description, [wizardStepHeaderDescription]',
  host: { class: 'wizard-step-header-description', role: 'paragraph', 'data-test': 'description' },
})
export class WizardStepHeaderDescriptionDirective {}

/** A link in the header of a step, larger on wide screens as its text is. */
@Directive({ selector: '[wizardStepHeaderLink]', hostDirectives: [{ directive: LinkDirective, inputs: ['color', 'disabled'] }] })
export class WizardStepHeaderLinkDirective {
  constructor() {
    // The host directive is created before this constructor runs, so it can be injected here.
    followTextSize(inject(LinkDirective));
  }
}

@Directive({ selector: '[wizardStepHeaderLinkIcon]', hostDirectives: [{ directive: LinkIconDirective, inputs: ['color', 'disabled'] }] })
export class WizardStepHeaderLinkIconDirective {
  constructor() {
    followTextSize(inject(LinkIconDirective));
  }
}

/**
 * Must be called while a directive is constructed, as inject() and effect() need its injection
 * context. The effect ends with that directive. It sets lg when isDesktop() is true and sm
 * otherwise, again at each change.
 */
function followTextSize(link: LinkDirective): void {
  const { isDesktop } = inject(MediaService);
  effect(() => link.setOptions({ size: isDesktop() ? 'lg' : 'sm' }));
}
