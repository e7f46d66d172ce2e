import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type TemplateRef, contentChild, input, output } from '@angular/core';

/** More suggestions than these are scrolled. */
export const ControlAutocompleteListConfig = { MAX_VISIBLE_COUNT_ITEMS: 5, MAX_HEIGHT: 200 };

/** What a field suggests while one types. The field tells where the keyboard stands. */
@Component({
  selector: 'control-autocomplete-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet],
  templateUrl: './control-autocomplete-list.component.html',
  styleUrl: './control-autocomplete-list.component.css',
})
export class ControlAutocompleteListComponent<Suggestion extends object> {
  readonly predictions = input.required<readonly Suggestion[]>();
  readonly currentIndex = input(-1);
  readonly label = input.required<string>();
  /** The element ids by which the field names the list and its current row. */
  readonly listId = input.required<string>();
  readonly choose = output<Suggestion>();

  protected readonly maxHeight = ControlAutocompleteListConfig.MAX_HEIGHT;
  protected readonly customItem = contentChild.required<TemplateRef<{ $implicit: Suggestion }>>('customItem');
}
