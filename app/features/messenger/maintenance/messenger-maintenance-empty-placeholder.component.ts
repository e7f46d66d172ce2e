/*
 * Explains what the maintenance channel is for when there is no request to show, using the shared
 * placeholder with a fixed icon and text.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PlaceholderDescriptionDirective, PlaceholderTitleDirective } from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';

/** While no conversation is open. */
@Component({
  selector: 'messenger-maintenance-empty-placeholder',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PlaceholderComponent, PlaceholderDescriptionDirective, PlaceholderTitleDirective],
  template: `
    <placeholder columns="1" data-test="maintenance-chat" icon="ri-tools-line" setClass="no-height" [isLoading]="isLoading()">
      <placeholder-title i18n>No details</placeholder-title>
      <placeholder-description i18n>
        Maintenance request channel allows Landlords, Service Pros and Tenants to communicate within a particular maintenance request
      </placeholder-description>
    </placeholder>
  `,
})
export class MessengerMaintenanceEmptyPlaceholderComponent {
  /**
   * Required, so whoever places this must say whether threads are still loading. The maintenance
   * screen passes the store's threadsLoading(), and the value goes straight on to the shared
   * placeholder.
   */
  readonly isLoading = input.required<boolean>();
}
