import { Directive, ElementRef, NgZone, booleanAttribute, computed, inject, input, signal } from '@angular/core';
import { BtnNoTitleDirective } from './btn-no-title.directive';

export type ButtonColor = 'primary' | 'warning' | 'danger' | 'master' | 'neutral';
export type ButtonSize = 'xs' | 'sm' | 'md' | 'lg';

export interface ButtonOptions {
  color: ButtonColor;
  size: ButtonSize;
  /** A class of the icon font, such as "ri-add-line". */
  icon: string;
  iconPosition: 'left' | 'right';
  /** Neither filled nor framed. */
  transparent: boolean;
  disabled: boolean;
}

/** What buttons and links share: the options become classes, whose look stands in the global style sheet. */
@Directive({
  host: {
    '[class]': 'classes()',
    '[attr.title]': 'noTitle ? null : hint()',
    '[attr.disabled]': `isButton && options().disabled ? '' : null`,
    '[attr.aria-disabled]': '!isButton && options().disabled ? true : null',
  },
})
export abstract class ButtonBaseDirective {
  readonly color = input<ButtonColor>();
  readonly size = input<ButtonSize>();
  readonly icon = input<string>();
  readonly iconPosition = input<'left' | 'right'>();
  readonly transparent = input(false, { transform: booleanAttribute });
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly title = input<string>();
  /** A text is the browser's own hint, unless the tooltip is there and takes it over. */
  readonly tooltip = input<unknown>();

  /** The classes of this kind of button, and the colour it has unless told otherwise. */
  protected abstract readonly kind: string;
  protected readonly defaultColor: ButtonColor = 'primary';

  protected readonly isButton: boolean;
  protected readonly noTitle = inject(BtnNoTitleDirective, { optional: true, self: true });
  protected readonly hint = computed(() => this.title() || (typeof this.tooltip() === 'string' && this.tooltip()) || null);

  private readonly changes = signal<Partial<ButtonOptions>>({});
  protected readonly options = computed<ButtonOptions>(() => ({
    color: this.color() ?? this.defaultColor,
    size: this.size() ?? 'md',
    icon: this.icon() ?? '',
    iconPosition: this.iconPosition() ?? 'left',
    transparent: this.transparent(),
    disabled: this.disabled(),
    ...this.changes(),
  }));

  protected readonly classes = computed(() => {
    const { color, size, icon, iconPosition, transparent, disabled } = this.options();
    return [this.kind, size, color, icon && `${icon} ${iconPosition}`, transparent && 'no-background', disabled && 'disabled']
      .filter(Boolean)
      .join(' ');
  });

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    this.isButton = host.tagName === 'BUTTON';
    if (!this.isButton) {
      // The browser knows no disabled link: it must not follow one that is reached by keyboard either.
      inject(NgZone).runOutsideAngular(() => host.addEventListener('click', (event) => this.stopDisabled(event), true));
    }
  }

  /** For directives that stand on the same element and decide about its look. They win over the template's inputs. */
  setOptions(options: Partial<ButtonOptions>): void {
    this.changes.update((changes) => ({ ...changes, ...options }));
  }

  private stopDisabled(event: Event): void {
    if (this.options().disabled) {
      event.preventDefault();
      event.stopImmediatePropagation();
    }
  }
}
