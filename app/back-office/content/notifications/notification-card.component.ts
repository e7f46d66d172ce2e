/*
 * Shows one notification of the back office as a card, under either of two selectors. The card
 * takes a record and its content type, and what the template needs is computed from these two, so
 * a new input updates it all. Links and actions come from the shared content service, while the
 * audience, country and text come from plain functions of the record.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { CardModule } from '@app/ui/display/cards/card.module';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import type { ContentRecord, ContentType } from '../api/content-type';
import { contentTypes } from '../api/content-types';
import { ContentActionService } from '../shared/content-action.service';
import { sentEStatus, sentStatusOf } from '../shared/content-statuses';
import { ClickBarComponent } from './click-bar.component';
import { audienceOf, countryOf, textOf } from './notification-facts';

/** What staff tell many people at once, and what has become of it. */
@Component({
  selector: 'global-notification-list-item, feed-list-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    BadgeComponent,
    CardModule,
    ClickBarComponent,
    DateFormatPipe,
    EStatusComponent,
    MenuBtnIconDirective,
    RichTextComponent,
    RouterLinkDirective,
  ],
  templateUrl: './notification-card.component.html',
  styleUrl: './notification-card.component.css',
})
export class NotificationCardComponent {
  readonly item = input.required<ContentRecord>();
  /**
   * Needed beside the record, because the link and the actions depend on both.
   */
  readonly type = input.required<ContentType>();

  private readonly contentActionService = inject(ContentActionService);

  /**
   * A template can reach members of its class but not imports, so the imported value is held in a
   * field.
   */
  protected readonly statuses = sentEStatus;
  protected readonly status = computed(() => sentStatusOf(this.item()));
  /**
   * Compares by identity: the parent has to pass the very object from contentTypes, as a copy with
   * the same contents wouldn't match.
   */
  protected readonly isNotice = computed(() => this.type() === contentTypes.dash);
  protected readonly link = computed(() => this.contentActionService.linkTo(this.type(), this.item()));
  /**
   * Computed again when the record or its type changes, so the actions are those for the current
   * record.
   */
  protected readonly actions = computed(() => this.contentActionService.actionsFor(this.type(), this.item()));
  protected readonly audience = computed(() => audienceOf(this.item()));
  protected readonly country = computed(() => countryOf(this.item()));
  protected readonly text = computed(() => textOf(this.item()));
}
