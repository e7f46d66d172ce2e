import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';

/** Of mail or a page: a word that no line can hold. */
export const isAddress = (text: string): boolean => /^\S+[@.]\S{3,}$/.test(text);

/** What stands between two "·" stays together unless it is long, and an address has one line: its end is in the tooltip. */
@Component({
  selector: 'row-note',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (part of parts(); track $index) {
      @if ($index) {
        ·
      }
      <span [attr.title]="isAddress(part) ? part : null" [class.address]="isAddress(part)" [class.is-long]="part.length > 30">{{
        part
      }}</span>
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

    .is-long:not(.address),
    :host-context(.is-compact) span {
      display: inline;
    }
  `,
})
export class RowNoteComponent {
  readonly text = input.required<string | number>();

  protected readonly isAddress = isAddress;
  protected readonly parts = computed(() => String(this.text()).split(' · '));
}
