/*
 * Lists the offices of a website, with a switch for showing their phone numbers. There are two
 * ways of saving: the switch belongs to the settings form and uses the inherited save, while an
 * office is created, edited or deleted through WebsiteLocationActionsService, apart from that
 * form. The list is drawn from settings(), so it changes when the settings do.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { WebsiteLocation } from '../../api/website';
import { CONTACTS_MAX } from '../../api/website-terms';
import { WebsiteSettingsSection } from '../website-settings-section';
import { WebsiteItemActionsComponent } from './website-item-actions.component';
import { WebsiteLocationActionsService } from './website-location-actions.service';

/**
 * The actions service is provided here and so lives as long as this component. An office without a
 * name, be it null or empty, is shown under a numbered one, and its buttons are labelled with the
 * same text.
 */
@Component({
  selector: 'website-locations',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LinkAddDirective,
    PermissionTooltipDirective,
    PicklineFormsModule,
    SettingsFormComponent,
    SettingsModule,
    WebsiteItemActionsComponent,
  ],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title data-test="contact-information-title" i18n>Office location</settings-fieldset-title>
      <settings-fieldset-description data-test="contact-information-description" i18n>
        Provide the contact information like address and phone numbers to make sure all the perspective tenants can contact you in a timely
        manner. You can add more than one office location.
      </settings-fieldset-description>
      <pickline-switch data-test="display-phone-location" formControlName="display_locations_phone" i18n>
        Display phone number publicly
      </pickline-switch>
      <ul>
        @for (location of settings().locations; track location.id) {
          @let name = location.name || officeName($index + 1);
          <li data-test="location">
            <span>
              <b>{{ name }}</b>
              <small>{{ addressOf(location) }}</small>
            </span>
            <website-item-actions
              [name]="name"
              (edit)="websiteLocationActionsService.showEditModal(location)"
              (remove)="websiteLocationActionsService.delete(location.id)"
            />
          </li>
        }
      </ul>
      @if (settings().locations.length < most) {
        <button
          *permissionTooltip="right"
          data-test="add-location"
          i18n
          link-add
          type="button"
          (click)="websiteLocationActionsService.showCreateModal()"
        >
          Add a location
        </button>
      }
    </form>
  `,
  styleUrl: './website-people.css',
  styles: `
    b,
    small {
      display: block;
    }

    b {
      font-weight: 560;
    }

    small {
      color: var(--muted);
    }
  `,
  providers: [WebsiteLocationActionsService],
})
export class WebsiteLocationsComponent extends WebsiteSettingsSection {
  protected readonly websiteLocationActionsService = inject(WebsiteLocationActionsService);
  /**
   * The button for adding is drawn only while there are fewer offices than this; at the limit it
   * is gone, but editing and deleting remain.
   */
  protected readonly most = CONTACTS_MAX;
  /**
   * Only the switch is in the form. The offices are left out, so saving the section doesn't send
   * them.
   */
  protected readonly form = new FormGroup({ display_locations_phone: new FormControl(false, { nonNullable: true }) });

  /**
   * Counts from 1, as the template passes $index + 1. The number is the place in the list and
   * isn't stored: if the first of three unnamed offices is deleted, "Office 3" becomes "Office 2".
   */
  protected officeName(position: number): string {
    return $localize`Office ${position}`;
  }

  protected addressOf({ address: { street_address, city, state, zip, country } }: WebsiteLocation): string {
    // Drops missing and empty parts, so that no stray commas remain: a city "Austin" and a state
    // "TX" with nothing else give "Austin, TX". An address without any parts gives an empty
    // string.
    return [street_address, city, state, zip, country].filter(Boolean).join(', ');
  }
}
