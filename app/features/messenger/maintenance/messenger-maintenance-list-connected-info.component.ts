/*
 * Shows who wrote the maintenance request, when, and what it says, taken from the selected thread
 * in the store. It has no inputs, because the shared messenger parts get it as a class through the
 * maintenance configuration. The description appears only if the request has a text, and it goes
 * through the rich text pipe before it is set as HTML.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { RichTextPipe } from '@app/ui/services/rich-text/rich-text.pipe';
import { ConversationStore } from '../shared/store/conversation.store';

/** The request itself, above the first message about it. */
@Component({
  selector: 'messenger-maintenance-list-connected-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, DateFormatPipe, RichTextPipe],
  template: `
    @if (request(); as request) {
      <avatar size="lg" [item]="request.author" />
      <div>
        <p class="head">
          <b data-test="maintenance-author-name">{{ request.author?.name }}</b>
          <time data-test="time">{{ request.created_at | dateFormat: 'datetime' }}</time>
        </p>
        <p>
          <b data-test="maintenance-title">{{ request.title }}</b> <ng-container i18n> at {{ request.property.fullAddress }}</ng-container
          >{{ unit() }}
        </p>
        @if (request.text) {
          <div data-test="maintenance-description" [innerHTML]="request.text | richText"></div>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr);
      gap: var(--space-3);
      margin: var(--space-2) var(--space-5) var(--space-3);
      padding: var(--space-4);
      border: 1px solid var(--line);
      border-radius: var(--radius);
      overflow-wrap: anywhere;

      @media (max-width: 767.98px) {
        margin-inline: var(--space-4);
      }
    }

    avatar {
      align-self: start;
    }

    .head {
      display: flex;
      flex-wrap: wrap;
      column-gap: var(--space-2);
      align-items: baseline;
      color: var(--muted);
      font-size: var(--text-xs);

      b {
        font-size: var(--text-md);
      }
    }

    b {
      color: var(--ink);
      font-weight: 600;
    }
  `,
})
export class MessengerMaintenanceListConnectedInfoComponent {
  private readonly thread = inject(ConversationStore).selectedThread;

  protected readonly request = computed(() => this.thread()?.maintenance_request);
  /**
   * Brings its own comma and space, and the template sets it right behind the address without a
   * gap. "27 Oak Avenue" and ", Unit 2A" thus read as one line, and an empty string leaves no
   * stray comma.
   */
  protected readonly unit = computed(() => {
    // The empty object keeps the destructuring from failing while there is no request; both names
    // are then undefined and the result is empty.
    const { property, property_unit } = this.request() ?? {};
    // A unit is named only in a property of type Multi. For a Single one it is left out even if
    // the request has a unit, and a request for the whole property has none to name.
    return property?.type === PropertyType.Multi && property_unit ? $localize`, Unit ${property_unit.name}` : '';
  });
}
