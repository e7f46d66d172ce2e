/*
 * Renders projected content as a block with a coloured bar on its left, where the type input picks
 * the colour. The type becomes a class on the host, and that class overrides the --message
 * variable the border is drawn with.
 */
import { ChangeDetectionStrategy, Component, Directive, ViewEncapsulation, input } from '@angular/core';
import { InfoType } from '../info-type.options';

/** A note inside a form or a text, quieter than an explanation banner. */
@Component({
  selector: 'explanation-message',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Title and description belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'explanation-message', '[class]': 'type()' },
  template: `<ng-content />`,
  styles: `
    .explanation-message {
      --message: #326198;

      display: block;
      padding: 2px 0 2px var(--space-3);
      border-left: 3px solid var(--message);
      font-size: var(--text-sm);

      &.question {
        --message: #5f438d;
      }

      &.success {
        --message: #41a541;
      }

      &.warning {
        --message: var(--warning);
      }

      &.error {
        --message: var(--danger);
      }
    }

    .explanation-message-title {
      display: block;
      color: var(--ink);
      font-weight: 620;
    }

    .explanation-message-description {
      display: block;
    }
  `,
})
export class ExplanationMessageComponent {
  /**
   * The value doubles as a CSS class, so it has to match a selector in the styles; a type without
   * a rule of its own keeps the base colour.
   */
  readonly type = input<`${InfoType}`>(InfoType.Info);
}

/**
 * Only adds the class; the look comes from the stylesheet of ExplanationMessageComponent.
 */
@Directive({ selector: 'explanation-message-title', host: { class: 'explanation-message-title' } })
export class ExplanationMessageTitleDirective {}

@Directive({ selector: 'explanation-message-description', host: { class: 'explanation-message-description' } })
export class ExplanationMessageDescriptionDirective {}
