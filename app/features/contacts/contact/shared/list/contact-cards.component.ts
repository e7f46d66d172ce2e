/*
 * Lays out contacts as a grid or as rows, handing each card its contact and the shared book and
 * flags.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import type { UserClientItem } from '../../api/user-client';
import { ContactCardComponent } from './contact-card.component';
import type { ContactListBook } from './contact-list';

/** Cards beside each other, or lying as rows. */
@Component({
  selector: 'contact-cards',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactCardComponent],
  template: `
    <div [class]="isRows() ? 'card-rows' : 'card-grid'">
      @for (contact of contacts(); track contact.id) {
        <contact-card data-test="main-card" [book]="book()" [isInLane]="isInLane()" [isRow]="isRows()" [item]="contact" />
      }
    </div>
  `,
})
export class ContactCardsComponent {
  /**
   * Tracked by id, so a reload with new objects but known ids keeps the existing cards. Ids have
   * to be unique within the list.
   */
  readonly contacts = input.required<readonly UserClientItem[]>();
  readonly book = input.required<ContactListBook>();
  /**
   * Switches the wrapper's class and the layout of the cards together, so the two can't disagree.
   */
  readonly isRows = input(false, { transform: booleanAttribute });
  readonly isInLane = input(false, { transform: booleanAttribute });
}
