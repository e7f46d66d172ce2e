import { ChangeDetectionStrategy, Component, computed, effect, inject, untracked } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { focusKeeper } from '@app/ui/patterns/list/keep-focus';
import { TicketCommentApi } from '../api/ticket-comment.api';
import { TicketListPayloadHelper } from '../api/ticket-list-query';
import { TicketRoute } from '../api/ticket-route';
import { toComment } from '../api/ticket-socket.service';
import { TicketStatusHelper } from '../api/ticket-status.helper';
import { TicketStatus } from '../api/ticket-terms';
import { TicketApi } from '../api/ticket.api';
import { TicketFrameComponent } from '../shared/ticket-frame.component';
import { TicketMessageFieldComponent } from '../shared/ticket-message-field.component';
import { TicketMessageForm } from '../shared/ticket-message.form';
import { TicketPage } from '../shared/ticket-page';
import { TicketActionService } from './ticket-action.service';
import { TicketViewSupportSectionComponent } from './ticket-view-support-section.component';

/** Somebody's own ticket. */
@Component({
  selector: 'ticket-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    PicklineFormsModule,
    TicketFrameComponent,
    TicketMessageFieldComponent,
    TicketViewSupportSectionComponent,
  ],
  host: { tabindex: '-1' },
  template: `
    <ticket-frame [page]="page">
      @if (canResolve()) {
        <button btn-default data-test="resolve" i18n size="sm" ticketActions type="button" (click)="resolve()">Resolve</button>
      }
      <ng-container ticketReply>
        @if (canResolve()) {
          <form [formGroup]="form" [send]="send" (sent)="form.clear()">
            <ticket-message-field [form]="form"><button btn data-test="send" i18n type="submit">Send</button></ticket-message-field>
          </form>
        } @else {
          <p data-test="resolved" i18n>This ticket has been resolved</p>
        }
      </ng-container>
      <ticket-view-support-section ticketSide />
    </ticket-frame>
  `,
  styles: `
    p {
      color: var(--muted);
      text-align: center;
    }
  `,
})
export class TicketViewComponent {
  private readonly ticketActionService = inject(TicketActionService);
  private readonly ticketApi = inject(TicketApi);
  private readonly ticketCommentApi = inject(TicketCommentApi);

  protected readonly page = new TicketPage({
    load: (id) => this.ticketApi.getItem(id),
    list: { name: $localize`Tickets`, link: TicketRoute.List },
  });
  protected readonly canResolve = computed(() => TicketStatusHelper.canChangeData(this.page.record()?.status ?? TicketStatus.Archived));
  protected readonly form = new TicketMessageForm();

  constructor() {
    const keepFocus = focusKeeper();
    // The button that has ended the ticket is gone.
    effect(() => {
      this.canResolve();
      keepFocus();
    });
    effect(() => void this.form.begin(this.page.id()!));
    const crumbs = inject(BreadcrumbService);
    const status = computed(() => this.page.record()?.status);
    effect(() => {
      const { name, link } = this.page.list;
      const params = status() ? { statuses: TicketListPayloadHelper.getClientStatus(status()!) } : {};
      untracked(() => {
        crumbs.clear();
        crumbs.addLinkCrumb(name, link, params);
        crumbs.addCrumb($localize`View ticket`);
      });
    });
  }

  protected readonly send = async (): Promise<void> => {
    const feedback_id = Number(this.page.record()!.id);
    const comment = await this.ticketCommentApi.add({ feedback_id, ...this.form.written });
    await this.form.forget();
    this.page.add(toComment(comment));
  };

  protected async resolve(): Promise<void> {
    const { id, support } = this.page.record()!;
    const { rating, status } = await this.ticketActionService.resolveAndRating(id, support?.id);
    if (status) this.page.update({ status, ...(rating && { rating }) });
  }
}
