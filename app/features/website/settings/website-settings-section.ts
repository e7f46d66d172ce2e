/*
 * Gives the sections of the website settings their common ground: the site as their record, the
 * right to edit it, and a save that goes through WebsiteSettingsService.
 */
import { Directive, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { SettingsSection } from '@app/features/settings/shared/settings-section';
import type { Website } from '../api/website';
import { type WebsiteChanges, WebsiteSettingsService } from './website-settings.service';

/**
 * One object for the frame, the sections and the domain request form, so that they ask for the
 * same right.
 */
export const editRight = { section: PermissionSection.WebsiteSettings, action: PermissionAction.Edit };

/**
 * Angular wants a decorator on a base class that uses its features, even on one without a
 * selector.
 */
@Directive()
export abstract class WebsiteSettingsSection extends SettingsSection<Website> {
  protected readonly right = editRight;
  protected readonly websiteSettingsService = inject(WebsiteSettingsService);

  protected readonly save = (changes: WebsiteChanges) => this.websiteSettingsService.update(changes);
}
