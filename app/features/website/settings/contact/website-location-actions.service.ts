/*
 * Supplies the texts, the dialog and the requests for offices, while the base class keeps the
 * steps of creating, editing and deleting.
 */
import { Injectable } from '@angular/core';
import type { Written } from '@app/core/http/resource-api';
import type { WebsiteLocation, WebsiteLocationRecord } from '../../api/website';
import { WebsiteItemActionsService } from './website-item-actions.service';

@Injectable()
export class WebsiteLocationActionsService extends WebsiteItemActionsService<WebsiteLocation, Written<WebsiteLocationRecord>> {
  protected readonly question = {
    title: $localize`You’re about to delete this office location`,
    description: $localize`Are you sure you want to delete office location?`,
  };
  protected readonly form = () => import('./website-location-form-modal.component').then((file) => file.WebsiteLocationFormModalComponent);
  /**
   * The fields of the base class are set first, so websiteSettingsService is already there when
   * its functions are read.
   */
  protected readonly save = this.websiteSettingsService.saveLocation;
  protected readonly remove = this.websiteSettingsService.deleteLocation;
}
