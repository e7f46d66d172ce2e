/*
 * Draws one chip and passes its removal on. It holds no choice of its own: what it looks like
 * comes from its inputs, and what is done to it goes to the `ChipHost` around it, which decides
 * and may change those inputs in turn.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, TemplateRef, booleanAttribute, computed, contentChild, inject, input } from '@angular/core';
import { UIRouterModule } from '@uirouter/angular';
import { ChipControlType, ChipHost, type ChipItem } from './chip-item';

@Component({
  selector: 'chip-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet, UIRouterModule],
  templateUrl: './chip-item.component.html',
  styleUrl: './chip-item.component.css',
  host: { '[class.tag]': 'isTag()' },
})
export class ChipItemComponent {
  readonly item = input.required<ChipItem>();
  readonly type = input<ChipControlType | `${ChipControlType}`>(ChipControlType.Delete);
  readonly isActive = input(false, { transform: booleanAttribute });
  /** Drawn as a word on its own, not as a choice. */
  readonly isTag = input(false, { transform: booleanAttribute });

  protected readonly customValue = contentChild('customValue', { read: TemplateRef });
  protected readonly isSelect = computed(() => this.type() === ChipControlType.Select);
  protected readonly isDelete = computed(() => this.type() === ChipControlType.Delete);
  /**
   * Not optional: a chip without a provider of `ChipHost` above it fails as it is created.
   */
  protected readonly host = inject(ChipHost);

  protected onDeleteClick(event: Event): void {
    // Keeps the click from the elements around the button, which would otherwise react to the
    // removal too.
    event.stopPropagation();
    this.host.onAction(this.item().key);
  }
}
