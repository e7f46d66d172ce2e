/*
 * Shows a contact person as a row with an avatar, the full name and the buttons to edit and
 * delete. Clicks are passed on to WebsiteContactActionsService together with the contact or its
 * id; the row changes no data itself.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import type { WebsiteContact } from '../../api/website';
import { WebsiteContactActionsService } from './website-contact-actions.service';
import { WebsiteItemActionsComponent } from './website-item-actions.component';

@Component({
  selector: 'website-contact-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, WebsiteItemActionsComponent],
  template: `
    <avatar size="sm" [item]="person()" />
    <span data-test="contact-name">{{ person().name }}</span>
    <website-item-actions [name]="person().name" (edit)="onEditClick()" (remove)="onDeleteClick()" />
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-3);
      align-items: center;
    }

    span {
      flex: 1;
      min-width: 0;
      color: var(--ink);
      overflow-wrap: anywhere;
    }
  `,
})
export class WebsiteContactItemComponent {
  readonly contact = input.required<WebsiteContact>();

  /**
   * Not provided in the root or here, so an ancestor has to do it. WebsiteTeamComponent does, and
   * its rows share that instance.
   */
  private readonly websiteContactActionsService = inject(WebsiteContactActionsService);
  /**
   * The avatar takes a single name, while a contact has two fields: "Ann" and "Lee" become "Ann
   * Lee".
   */
  protected readonly person = computed(() => {
    const { avatar, first_name, last_name } = this.contact();
    return { avatar, name: `${first_name} ${last_name}` };
  });

  protected onEditClick(): void {
    this.websiteContactActionsService.showEditModal(this.contact());
  }

  protected onDeleteClick(): void {
    void this.websiteContactActionsService.delete(this.contact().id);
  }
}
