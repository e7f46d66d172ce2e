/*
 * Marks the places of a details row, so that a template can fill them by element name. The
 * directives put nothing but a class on their element and leave its content alone, while the
 * components wrap or sort what is projected into them.
 */
import { ChangeDetectionStrategy, Component, Directive } from '@angular/core';

@Directive({ selector: 'e-details-info-trigger', host: { class: 'e-details-info-trigger' } })
export class EDetailsInfoTriggerDirective {}

@Directive({ selector: 'e-details-info-avatar', host: { class: 'e-details-info-avatar' } })
export class EDetailsInfoAvatarDirective {}

@Directive({ selector: 'e-details-info-action', host: { class: 'e-details-info-action' } })
export class EDetailsInfoActionDirective {}

/**
 * The class sits on the host, so styles for the title reach the element itself.
 */
@Component({
  selector: 'e-details-info-title',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'e-details-info-title' },
  template: `<ng-content />`,
})
export class EDetailsInfoTitleComponent {}

/**
 * Here the class sits on the inner paragraph, and the host is just an inline grid around it.
 * Styles for the subtitle therefore miss the host.
 */
@Component({
  selector: 'e-details-info-subtitle',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'd-inline-grid' },
  template: `<p class="e-details-info-subtitle"><ng-content /></p>`,
})
export class EDetailsInfoSubtitleComponent {}

/** A small avatar with a name, such as the line that tells more. */
@Component({
  selector: 'e-details-info-label, [eDetailsInfoLabel]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'e-details-info-label' },
  template: `
    <ng-content select="e-details-info-avatar" />
    <ng-content select="e-details-info-title" />
  `,
  styles: `
    :host {
      display: inline-flex;
      gap: var(--space-2);
      align-items: center;
      max-width: 100%;
    }
  `,
})
export class EDetailsInfoLabelComponent {}
