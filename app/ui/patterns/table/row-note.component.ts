import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';

/** Of mail or a page: a word that no line can hold. */
export const isAddress = (text: string): boolean => /^\S+[@.]\S{3,}$/.test(text);

/**
 * What stands between two "·" stays together unless it is long, and an address has one line: its end is in the tooltip.
 * Where a line breaks, no "·" stands.
 */
@Component({
  selector: 'row-note',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (part of parts(); track $index) {
      <span>
        @if ($index) {
          <i> · </i>
        }
        <span [attr.title]="isAddress(part) ? part : null" [class.address]="isAddress(part)">{{ part }}</span>
      </span>
    }
  `,
  styles: `
    :host {
      --gap: 12px;

      display: inline-flex;
      flex-wrap: wrap;
      column-gap: var(--gap);
      max-width: 100%;
      /* That of the first part of a line is beyond the edge. */
      overflow: clip;
    }

    :host > span {
      min-width: 0;
    }

    i {
      display: inline-block;
      width: var(--gap);
      margin-inline-start: calc(-1 * var(--gap));
      font-style: normal;
      text-align: center;
    }

    .address {
      display: inline-block;
      max-width: 100%;
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
      vertical-align: bottom;
    }

    /* All in one line, which may end before its end. */
    :host-context(.is-compact) {
      display: inline;

      i {
        width: auto;
        margin: 0 0.25em;
      }

      .address {
        display: inline;
      }
    }
  `,
})
export class RowNoteComponent {
  readonly text = input.required<string | number>();

  protected readonly isAddress = isAddress;
  protected readonly parts = computed(() => String(this.text()).split(' · '));
}
