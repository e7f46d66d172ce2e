/*
 * Draws one found item in a box of 22 by 22 pixels: an avatar, an icon, or nothing if the item has
 * neither. The box keeps its size when empty. An iconSize of 0 counts as missing and gives 17
 * pixels.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { GlobalSearchType } from './global-search';
import type { FoundItem } from './global-search.helper';

/** People have a face, everything else the icon of its type. */
@Component({
  selector: 'global-search-icon',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent],
  template: `
    @if (person(); as person) {
      <avatar size="xs" [item]="person" />
    } @else if (item().icon) {
      <i aria-hidden="true" [class]="item().icon" [style.font-size.px]="item().iconSize || 17"></i>
    }
  `,
  styles: `
    :host {
      display: grid;
      flex: none;
      place-items: center;
      width: 22px;
      height: 22px;
      color: var(--muted);
    }
  `,
})
export class GlobalSearchIconComponent {
  readonly item = input.required<FoundItem>();

  /**
   * A contact always yields an object, even without a picture, so it never falls through to the
   * icon. Other types yield undefined.
   */
  protected readonly person = computed(() => {
    const { type, main_search, relation_item } = this.item();
    return type === GlobalSearchType.Contacts ? { name: main_search, avatar: relation_item?.avatar } : undefined;
  });
}
