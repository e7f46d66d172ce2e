/*
 * Declares the table view of an address book's contacts, with the pieces its template can use and
 * the styles for them. The class holds no logic of its own: contacts give the rows, and the book
 * describes them.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { CardConnectionComponent } from '@app/ui/display/cards/card-connection.component';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import {
  TableCellAlignDirective,
  TableInfoDirective,
  TableInfoTitleDirective,
  TableMenuBtnIconDirective,
  TableSubtitleDirective,
} from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { UserClientItem } from '../../api/user-client';
import { ContactMessageComponent } from '../contact-message.component';
import type { ContactListBook } from './contact-list';

/**
 * The order of the styles matters. table-info-title first shares the flex layout and the wider gap
 * with .contact, then its own rule, of equal specificity, narrows the gap to --space-2. Moved
 * above the shared rule, it would lose.
 */
@Component({
  selector: 'contact-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    BadgeComponent,
    CardConnectionComponent,
    ContactMessageComponent,
    PhoneComponent,
    ShortInfoAvatarComponent,
    TableCellAlignDirective,
    TableComponent,
    TableInfoDirective,
    TableInfoTitleDirective,
    TableMenuBtnIconDirective,
    TableRowLinkDirective,
    TableSubtitleDirective,
  ],
  templateUrl: './contact-table.component.html',
  styles: `
    .contact,
    table-info-title {
      display: flex;
      gap: var(--space-3);
      align-items: center;
    }

    table-info-title {
      gap: var(--space-2);
    }

    .tools {
      white-space: nowrap;
    }
  `,
})
export class ContactTableComponent {
  /**
   * An array changed in place keeps its reference, so the signal doesn't notice and the table
   * isn't drawn again. Pass a new array instead.
   */
  readonly contacts = input.required<readonly UserClientItem[]>();
  /**
   * The same description that the cards take, so a list can change its view without a second one.
   */
  readonly book = input.required<ContactListBook>();
}
