import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';

/** What stands between two "·" stays together, and an e-mail address has one line: its end is in the tooltip. */
@Component({
  selector: 'row-note',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (part of parts(); track $index) {
      @if ($index) {
        ·
      }
      <span [attr.title]="part.includes('@') ? part : null" [class.address]="part.includes('@')">{{ part }}</span>
    }
  `,
  styles: `
    span {
      display: inline-block;
      max-width: 100%;
    }

    .address {
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
      vertical-align: bottom;
    }

    :host-context(.is-compact) span {
      display: inline;
    }
  `,
})
export class RowNoteComponent {
  readonly text = input.required<string | number>();

  protected readonly parts = computed(() => String(this.text()).split(' · '));
}
