/*
 * Names the parts of a success message, so that templates can mark them by element or attribute
 * while the look comes from the shared assembled-view classes. Most directives here only put a
 * class on their host. The title, the modal's footer and the link do more: they add roles, an id
 * or another directive's behaviour.
 */
import { Directive } from '@angular/core';
import { AssembledViewLinkDirective } from '../../display/assembled-view/assembled-view-link.directive';
import { injectModalNameId } from '../frame/modal-slots';

@Directive({ selector: 'well-done-header, [wellDoneHeader]', host: { class: 'assembled-view-header' } })
export class WellDoneHeaderDirective {}

/**
 * The role and the level make a heading of whatever element carries it. Components also query this
 * class to learn whether the content brings a title of its own.
 */
@Directive({
  selector: 'well-done-title, [wellDoneTitle]',
  host: { class: 'assembled-view-title', role: 'heading', 'aria-level': '2', 'data-test': 'title', '[id]': 'id' },
})
export class WellDoneTitleDirective {
  protected readonly id = injectModalNameId();
}

/**
 * Matches only as an attribute, so the template chooses the element. It is also what the
 * contentChild queries for an image look for. WellDoneModule doesn't export it, so a template that
 * uses it imports it directly.
 */
@Directive({ selector: '[wellDoneImage]', host: { class: 'assembled-view-image' } })
export class WellDoneImageDirective {}

@Directive({ selector: '[wellDoneIcon]', host: { class: 'assembled-view-icon' } })
export class WellDoneIconDirective {}

@Directive({ selector: '[wellDoneLoader]', host: { class: 'assembled-view-loader' } })
export class WellDoneLoaderDirective {}

@Directive({ selector: 'well-done-description, [wellDoneDescription]', host: { class: 'assembled-view-description' } })
export class WellDoneDescriptionDirective {}

@Directive({ selector: 'well-done-body, [wellDoneBody]', host: { class: 'assembled-view-body' } })
export class WellDoneBodyDirective {}

/** Several links and buttons beside each other. */
@Directive({ selector: 'well-done-actions, [wellDoneActions]', host: { class: 'assembled-view-actions' } })
export class WellDoneActionsDirective {}

@Directive({ selector: 'well-done-action, [wellDoneAction]', host: { class: 'assembled-view-action' } })
export class WellDoneActionDirective {}

@Directive({ selector: 'well-done-separator, [wellDoneSeparator]', host: { class: 'assembled-view-separator' } })
export class WellDoneSeparatorDirective {}

@Directive({ selector: 'well-done-section-group, [wellDoneSectionGroup]', host: { class: 'assembled-view-section-group' } })
export class WellDoneSectionGroupDirective {}

@Directive({ selector: 'well-done-section, [wellDoneSection]', host: { class: 'assembled-view-section' } })
export class WellDoneSectionDirective {}

/**
 * Adds no heading role, unlike the main title, so the meaning has to come from the element it is
 * put on.
 */
@Directive({ selector: 'well-done-section-title, [wellDoneSectionTitle]', host: { class: 'assembled-view-section-title' } })
export class WellDoneSectionTitleDirective {}

@Directive({
  selector: 'well-done-section-description, [wellDoneSectionDescription]',
  host: { class: 'assembled-view-section-description' },
})
export class WellDoneSectionDescriptionDirective {}

/**
 * Stays within the message when used in the modal frame. The footer below it goes to the modal's
 * own footer slot instead.
 */
@Directive({ selector: 'well-done-footer, [wellDoneFooter]', host: { class: 'assembled-view-footer' } })
export class WellDoneFooterDirective {}

/** The footer of the modal itself, such as one wide action on a phone. */
@Directive({ selector: 'well-done-modal-footer, [wellDoneModalFooter]', host: { class: 'modal-footer', role: 'contentinfo' } })
export class WellDoneModalFooterDirective {}

/** A link or button that leads on. */
@Directive({ selector: 'well-done-link, [wellDoneLink]', hostDirectives: [{ directive: AssembledViewLinkDirective }] })
export class WellDoneLinkDirective {}
