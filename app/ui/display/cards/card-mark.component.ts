import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';

export interface CardMark {
  text: string;
  color: string;
}

/** A word after a square in its colour. */
@Component({
  selector: 'card-mark',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class]': 'mark()?.color ?? "primary"' },
  template: `{{ mark()?.text }}`,
  styles: `
    :host {
      --square: var(--brand);

      display: inline-flex;
      gap: var(--space-2);
      align-items: center;
      color: var(--text);
      font-size: var(--text-sm);
      text-transform: capitalize;

      &::before {
        width: 12px;
        height: 12px;
        border-radius: 3px;
        background: var(--square);
        content: '';
      }
    }

    :host(.info) {
      --square: var(--info-ink);
    }

    :host(.warning) {
      --square: var(--warning);
    }

    :host(.danger) {
      --square: var(--danger);
    }
  `,
})
export class CardMarkComponent {
  readonly value = input<number | string>();
  readonly options = input<Partial<Record<number | string, CardMark>>>({});

  protected readonly mark = computed(() => this.options()[this.value() ?? '']);
}
