import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  NgZone,
  type TemplateRef,
  contentChild,
  inject,
  input,
  output,
} from '@angular/core';

/** More suggestions than these are scrolled. */
export const ControlAutocompleteListConfig = { MAX_VISIBLE_COUNT_ITEMS: 5, MAX_HEIGHT: 200 };

/** What a field suggests while one types. The field tells where the keyboard stands. */
@Component({
  selector: 'control-autocomplete-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet],
  templateUrl: './control-autocomplete-list.component.html',
  styleUrl: './control-autocomplete-list.component.css',
  // It floats outside the page's own areas.
  host: { role: 'region', '[attr.aria-label]': 'label()' },
})
export class ControlAutocompleteListComponent<Suggestion extends object> {
  readonly predictions = input.required<readonly Suggestion[]>();
  readonly currentIndex = input(-1);
  readonly label = input.required<string>();
  /** The element ids by which the field names the list and its current row. */
  readonly listId = input.required<string>();
  readonly choose = output<Suggestion>();
  /** The row under a pointer that moves; one that only lies there while the keyboard scrolls the list says nothing. */
  readonly hoverRow = output<number>();

  protected readonly maxHeight = ControlAutocompleteListConfig.MAX_HEIGHT;
  protected readonly customItem = contentChild.required<TemplateRef<{ $implicit: Suggestion }>>('customItem');

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const zone = inject(NgZone);
    const onMove = ({ target }: MouseEvent) => {
      const index = [...host.querySelectorAll('[role=option]')].findIndex((row) => row.contains(target as Node));
      if (index >= 0 && index !== this.currentIndex()) zone.run(() => this.hoverRow.emit(index));
    };
    zone.runOutsideAngular(() => host.addEventListener('mousemove', onMove));
  }
}
