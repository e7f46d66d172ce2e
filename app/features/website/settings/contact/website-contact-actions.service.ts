/*
 * Fills in what the shared base class leaves open for contact persons: the question before a
 * delete, the dialog, and the requests.
 */
import { Injectable } from '@angular/core';
import type { Written } from '@app/core/http/resource-api';
import type { WebsiteContact, WebsiteContactRecord } from '../../api/website';
import { WebsiteItemActionsService } from './website-item-actions.service';

@Injectable()
export class WebsiteContactActionsService extends WebsiteItemActionsService<WebsiteContact, Written<WebsiteContactRecord>> {
  protected readonly question = {
    title: $localize`You’re about to delete this contact`,
    description: $localize`Are you sure you want to delete contact?`,
  };
  protected readonly form = () => import('./website-contact-form-modal.component').then((file) => file.WebsiteContactFormModalComponent);
  /**
   * Read off its object and later called as this.save(), so saveContact must not rely on being
   * called on websiteSettingsService.
   */
  protected readonly save = this.websiteSettingsService.saveContact;
  protected readonly remove = this.websiteSettingsService.deleteContact;
}
