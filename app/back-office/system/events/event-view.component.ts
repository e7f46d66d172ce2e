/*
 * Shows one system event with its emails, staff user and template, and lets the first two and the
 * enabled switch be changed. The view page loads the record, and the texts and tables are derived
 * from it. Changes run through the action service or straight through the API, and afterwards the
 * page is reloaded instead of the record being patched here. For companies other than KS the page
 * is locked: the buttons and row actions for changing are gone, while the template can still be
 * read.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { SaveAtOnceDirective } from '@app/ui/forms/controls/save-at-once.directive';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import type { RowTable } from '@app/ui/patterns/table/column';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { EventApi } from '../api/event.api';
import { type SystemEvent, eventTypeI18n, staffUserLabel } from '../api/system-event';
import { EventRoute } from '../api/system-route';
import { EventActionService } from './event-action.service';

/** Who gets an e-mail when something happens, and what it says. */
@Component({
  selector: 'event-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ColumnTableComponent,
    FactsComponent,
    PanelMainPlaceholderComponent,
    PicklineSwitchComponent,
    SaveAtOnceDirective,
    ViewPageModule,
  ],
  template: `
    <view-page>
      <ng-template let-event [viewSide]="page">
        <div class="view-summary">
          <header>
            <h1 data-test="event-name">{{ names[event.type] }}</h1>
          </header>
          <pickline-switch data-test="is-enabled" i18n [isLocked]="isLocked" [isOn]="event.is_enabled" [saveAtOnce]="toggleStatus"
            >Enabled</pickline-switch
          >
        </div>
      </ng-template>
      <ng-template i18n-tab tab="Settings" tabKey="settings">
        @if (page.record(); as event) {
          <div class="view-sections">
            <view-section heading="Emails" i18n-heading icon="ri-mail-line" [note]="event.emails.length">
              @if (event.emails.length) {
                <column-table [rows]="event.emails" [table]="emailTable" />
              } @else {
                <panel-main-placeholder i18n>Nobody but the staff user is told</panel-main-placeholder>
              }
              @if (!isLocked) {
                <button
                  btn-default
                  data-test="add-email"
                  i18n
                  icon="ri-add-line"
                  type="button"
                  (click)="change(actions.openEditEmail(event))"
                >
                  Add email
                </button>
              }
            </view-section>
            <view-section heading="Staff user" i18n-heading icon="ri-user-line">
              <p data-test="staff-user">{{ user() }}</p>
              @if (!isLocked) {
                <button btn-default data-test="edit-user" i18n type="button" (click)="change(actions.openEditUser(event))">
                  Edit user
                </button>
              }
            </view-section>
            <view-section heading="Template" i18n-heading icon="ri-file-text-line">
              <facts [facts]="template()" />
              <button btn-default data-test="open-template" i18n type="button" (click)="actions.openTemplate(event)">Read it</button>
            </view-section>
          </div>
        }
      </ng-template>
    </view-page>
  `,
  styles: `
    button {
      margin-top: var(--space-4);
    }
  `,
})
export class EventViewComponent {
  private readonly dateFormatService = inject(DateFormatService);
  private readonly eventApi = inject(EventApi);
  protected readonly actions = inject(EventActionService);

  protected readonly names = eventTypeI18n;
  /**
   * Read once when the component is created. It locks the switch, hides the buttons for changing
   * and empties the row actions, so a new way to change the event has to ask it too.
   */
  protected readonly isLocked = !window.company.isKS;
  /**
   * The record of this page is what the fields below read. They may assert that it is there
   * because they are used after it has loaded.
   */
  protected readonly page = new ViewPage<SystemEvent>({
    load: (id) => this.eventApi.getItem(id),
    kind: $localize`Event`,
    list: { name: $localize`System Events`, link: EventRoute.List },
    name: ({ type }) => eventTypeI18n[type],
  });
  /**
   * A computed runs when it is first read, and the template reads this one inside the check for
   * page.record(). Reading it elsewhere before the record has loaded would throw.
   */
  protected readonly user = computed(() => {
    const { user } = this.page.record()!;
    return user ? staffUserLabel(user) : $localize`Nobody`;
  });
  /**
   * Needs a loaded record, as user does. A template that was never updated has no updated_at: the
   * && then skips the formatting and isShown hides the line.
   */
  protected readonly template = computed((): Fact[] => {
    const { created_at, name, type_name, updated_at } = this.page.record()!.feedbackTemplate;
    return [
      { label: $localize`Name`, value: name },
      { label: $localize`Type`, value: type_name },
      { label: $localize`Created`, value: this.dateFormatService.format(created_at, 'datetime') },
      { label: $localize`Updated`, value: updated_at && this.dateFormatService.format(updated_at, 'datetime'), isShown: !!updated_at },
    ];
  });
  /**
   * The rows are the bare addresses, so an address is both the text of its row and what its
   * actions work with.
   */
  protected readonly emailTable: RowTable<string> = {
    columns: [{ title: $localize`Email`, text: (email) => email }],
    // The event is looked up when the actions are asked for, not when the table is created, since
    // no record exists at that time. The actions then keep this event for their dialogs. An email
    // may be removed if another remains or a staff user is attached: one email and no user is
    // refused, two emails or one with a user is not.
    actions: (email) => {
      const event = this.page.record()!;
      if (this.isLocked) return [];
      return [
        { label: $localize`Edit`, icon: 'ri-pencil-line', type: 'edit-email', run: () => this.actions.openEditEmail(event, email) },
        {
          label: $localize`Delete`,
          icon: 'ri-delete-bin-line',
          type: 'remove-email',
          isDanger: true,
          refusal: event.emails.length > 1 || event.user ? null : $localize`Somebody has to be told. Attach a staff user first.`,
          run: () => this.actions.removeEmail(event, email),
        },
      ];
    },
  };

  /**
   * An arrow function, because the template hands it to the switch as a value and it still needs
   * this. The promise lasts until the update is done. If the update fails, the reload is skipped
   * and the error goes on to the caller.
   */
  protected readonly toggleStatus = async (is_enabled: boolean) => {
    await this.eventApi.updateEvent(this.page.record()!.id, { is_enabled });
    this.page.reload();
  };

  /**
   * Takes the promise of an action that the template has already started. False, as after a
   * dismissed question, leaves the page as it is; true fetches the record again, so that the
   * emails, their count and the staff user follow.
   */
  protected async change(changed: Promise<boolean>): Promise<void> {
    if (await changed) this.page.reload();
  }
}
