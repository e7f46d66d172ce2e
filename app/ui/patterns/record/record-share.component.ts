import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { PlaceholderComponent } from '../../display/placeholders/placeholder.component';
import { RecordFailureComponent } from './record-failure.component';
import type { RecordPage } from './record-page';

/** Stands in a section that loads its own share of a record, until that is there. */
@Component({
  selector: 'record-share',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PlaceholderComponent, RecordFailureComponent],
  template: `
    @if (page().hasFailed()) {
      <record-failure [page]="page()" [text]="failure()" />
    } @else {
      <placeholder background="default" isLoading [columns]="isSmall() ? 1 : 4" [setClass]="isSmall() ? 'no-height' : ''" />
    }
  `,
  host: { '[class.is-small]': 'isSmall()' },
  styles: `
    :host {
      display: block;
      padding: var(--space-5);
    }

    :host(.is-small) {
      padding: 0;
    }
  `,
})
export class RecordShareComponent {
  readonly page = input.required<RecordPage<unknown>>();
  /** "The files could not be loaded", where it isn't the whole page. */
  readonly failure = input<string>();
  /** In a dialog or a card, a few lines high. */
  readonly isSmall = input(false, { transform: booleanAttribute });
}
