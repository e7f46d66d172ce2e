/*
 * Looks a status up in the given map and shows its icon, its text or both, with the entry's colour
 * as a class of the host. Size and type go straight to the mark directive on the same host.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { EStatusBaseDirective } from './e-status-base.directive';
import type { EStatusOptions } from './e-status-options';
import { MarkDirective } from './mark.directive';

/** The mark of a status, as its feature's badge map has it. A status that the map doesn't know shows nothing. */
@Component({
  selector: 'e-status',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (isIcon() && option()?.icon; as icon) {
      <i [attr.aria-label]="isText() ? null : option()?.text" [attr.role]="isText() ? null : 'img'" [class]="icon"></i>
    }
    @if (isText()) {
      {{ option()?.text }}
    }
  `,
  host: { class: 'e-status', '[class]': 'option()?.color', '[hidden]': '!option()' },
  hostDirectives: [EStatusBaseDirective, { directive: MarkDirective, inputs: ['size', 'type'] }],
})
export class EStatusComponent {
  readonly status = input.required<PropertyKey | null | undefined>();
  readonly options = input.required<EStatusOptions>();
  /**
   * Needs an icon in the map's entry too. With the text switched off, the icon carries the text as
   * its label for screen readers.
   */
  readonly isIcon = input(false, { transform: booleanAttribute });
  readonly isText = input(true, { transform: booleanAttribute });

  /**
   * Undefined when the map has no entry, which hides the host.
   */
  protected readonly option = computed(() => this.options()[this.status() ?? '']);
}
