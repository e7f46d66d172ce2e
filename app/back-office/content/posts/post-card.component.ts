/*
 * Draws one content record as a card with a title link, an action menu and, for an upcoming
 * webinar, a publish button. What may be done comes from ContentActionService, asked again through
 * computed signals whenever an input changes. A successful publication is announced as a reload
 * event, and the card does not change the record itself.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { AvatarUrlPipe } from '@app/ui/services/media/avatar-url.pipe';
import { ImageSize } from '@app/ui/services/media/image-size';
import { type ContentRecord, type ContentType, mayChange } from '../api/content-type';
import { ContentActionService } from '../shared/content-action.service';
import { contentEStatus, hasStatus } from '../shared/content-statuses';

/** A post of the public site, with its picture. */
@Component({
  selector: 'law-list-card, webinar-list-card, product-update-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    AvatarUrlPipe,
    CardModule,
    DateFormatPipe,
    EStatusComponent,
    LinkDirective,
    MenuBtnIconDirective,
    RouterLinkDirective,
  ],
  template: `
    @let post = item();
    @let title = post['title'];
    <card [attr.data-test]="title">
      <card-header-left>
        @if (hasStatus()) {
          <e-status [options]="statuses" [status]="post.status" />
        } @else {
          <small i18n>Product Update</small>
        }
      </card-header-left>
      <card-header-right>
        <action-menu data-test="dots-menu" [actions]="actions()"><button menuBtnIcon type="button"></button></action-menu>
      </card-header-right>
      <card-avatar class="card-photo">
        @if (post.avatar; as photo) {
          <img alt="" loading="lazy" [src]="photo | avatarUrl: photo.type : photoSize" />
        } @else {
          <i aria-hidden="true" class="ri-image-line"></i>
        }
      </card-avatar>
      <card-title data-test="post-title">
        <a cardLink [routerLink]="link()">{{ title }}</a>
      </card-title>
      <card-description data-test="post-date">{{ day() | dateFormat: 'date' }}</card-description>
      @if (post['author_name']; as author) {
        <card-footer class="facts">
          <span data-test="post-author"><i aria-hidden="true" class="ri-user-line"></i> {{ author }}</span>
          <span data-test="post-views-count" i18n-title title="Views">
            <i aria-hidden="true" class="ri-eye-line"></i> {{ post.meta?.views_count }}
          </span>
        </card-footer>
      }
      @if (publishing(); as action) {
        <card-footer>
          <button data-test="publish" link size="sm" type="button" (click)="publish(action)">{{ action.label }}</button>
        </card-footer>
      }
    </card>
  `,
  styles: `
    :host {
      display: grid;
    }

    small {
      color: var(--muted);
    }

    .facts {
      display: flex;
      gap: var(--space-4);
      justify-content: space-between;
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class PostCardComponent {
  /**
   * A required input throws when it is read before its first binding. What depends on the two
   * inputs is therefore computed and not worked out in a plain initializer.
   */
  readonly item = input.required<ContentRecord>();
  readonly type = input.required<ContentType>();

  private readonly contentActionService = inject(ContentActionService);
  /**
   * Null where no injector above provides it. The card still works there, but a publication is
   * then announced to nobody.
   */
  private readonly events = inject(ActionEventService, { optional: true });

  /**
   * A template reaches members of its class and not imports, so the constants are repeated as
   * fields.
   */
  protected readonly statuses = contentEStatus;
  protected readonly photoSize = ImageSize.Preview;
  /**
   * Within the arrow function the bare name means the imported function. The field of the same
   * name is reachable through this alone, so the call does not recurse.
   */
  protected readonly hasStatus = computed(() => hasStatus(this.type()));
  /**
   * A type that may not be changed gets null here, and actionsFor returns an empty list for it as
   * well.
   */
  protected readonly link = computed(() => (mayChange(this.type()) ? this.contentActionService.linkTo(this.type(), this.item()) : null));
  protected readonly actions = computed(() => this.contentActionService.actionsFor(this.type(), this.item()));
  /**
   * Undefined unless the status is Upcoming, and the template then leaves out the footer with the
   * button.
   */
  protected readonly publishing = computed(() => this.contentActionService.publishing(this.item()));
  /**
   * The start date goes first, and date steps in when it is null or undefined.
   */
  protected readonly day = computed(() => (this.item()['start_date'] ?? this.item()['date']) as string | null);

  /**
   * The function is taken out of the action and called without its object, so it must not rely on
   * this; the arrow functions of ContentActionService meet that. An action without run, or one
   * that resolves to false, causes no reload. A rejection passes on to the caller before any event
   * is sent.
   */
  protected async publish({ run }: Action): Promise<void> {
    if (await run?.()) this.events?.action$.next({ type: 'reload' });
  }
}
