import { ChangeDetectionStrategy, Component, Directive, input } from '@angular/core';

@Directive({ selector: 'control-radio-card-header', host: { class: 'control-radio-card-header' } })
export class ControlRadioCardHeaderDirective {}

/** Takes a class of the icon font, or a picture as its content. */
@Directive({ selector: 'control-radio-card-icon', host: { class: 'control-radio-card-icon', 'aria-hidden': 'true' } })
export class ControlRadioCardIconDirective {}

@Directive({ selector: 'control-radio-card-title', host: { class: 'control-radio-card-title' } })
export class ControlRadioCardTitleDirective {}

@Directive({ selector: 'control-radio-card-description', host: { class: 'control-radio-card-description' } })
export class ControlRadioCardDescriptionDirective {}

/** Buttons and links that don't choose the card. */
@Directive({ selector: 'control-radio-card-actions', host: { class: 'control-radio-card-actions' } })
export class ControlRadioCardActionsDirective {}

/** The picture of an image card while it is chosen, or while it is not. */
@Component({
  selector: 'control-radio-card-active-image, control-radio-card-non-active-image',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<img [alt]="alt()" [src]="imgSrc()" />',
})
export class ControlRadioCardImageComponent {
  readonly imgSrc = input.required<string>();
  readonly alt = input('');
}
