/*
 * Draws single cells of the disputes table: the amount, a party, a step of the money and the
 * assignee. Each component gets what it shows through inputs and loads nothing itself. The two
 * that can be clicked, for a step and for the assignee, are also handed an `open` callback. They
 * await it, and only when it resolves to true do they send a `reload` event through
 * ActionEventService, so a cell never touches the list or its rows directly.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { paymentOnlineEStatus } from '@app/features/payments/api/payment-labels';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { AvatarComponent, type AvatarItem } from '@app/ui/display/avatar/avatar.component';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { EMPTY_MARK } from '@app/ui/services/text/empty-mark';
import type { Dispute } from '../dialogs/dispute-action.service';

/** How much is disputed, and for what it was paid. */
@Component({
  selector: 'dispute-amount',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe, TooltipDirective],
  template: `
    <span tabindex="0" [tooltip]="paid()">{{ dispute().amount | currencyFormat: dispute().currency }}</span>
    <small data-test="description">
      {{ dispute().description }}
      @if (dispute().is_partial) {
        <b i18n>Partial</b>
      }
    </small>
  `,
  styles: `
    span {
      color: var(--ink);
      font-weight: 620;
      font-variant-numeric: tabular-nums;
    }

    small {
      display: block;
      color: var(--muted);
      font-size: var(--text-sm);
      font-weight: 400;
    }
  `,
})
export class DisputeAmountComponent {
  readonly dispute = input.required<Dispute>();

  /**
   * Each payment status that arrives here needs an entry in paymentOnlineEStatus, since `.text` is
   * read without a check. The `:status:` behind the expression names the placeholder for
   * translators and is not part of the text that people see.
   */
  protected readonly paid = computed(
    () => $localize`Original payment status: ${paymentOnlineEStatus[this.dispute().payment_status].text}:status:`,
  );
}

/** Who has paid, or was paid. */
@Component({
  selector: 'dispute-party',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, LinkDirective, RouterLinkDirective],
  template: `
    <avatar size="sm" [item]="user()" />
    <span>
      @if (to(); as to) {
        <a link [routerLink]="to">{{ user().name }}</a>
      } @else {
        {{ user().name }}
      }
      @if (role()) {
        <small>{{ role() }}</small>
      }
    </span>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-2);
      align-items: center;
    }

    a[link] {
      color: var(--ink);
      white-space: normal;
    }

    small {
      display: block;
      color: var(--muted);
    }
  `,
})
export class DisputePartyComponent {
  /**
   * Its name is used twice, by the avatar and as the text beside it, so an item with nothing but a
   * name is enough.
   */
  readonly user = input.required<AvatarItem>();
  /**
   * Without an address the name is plain text instead of a link, as for a party that has no
   * profile to open.
   */
  readonly to = input<string | null>();
  /** Where the heads of the columns don't say it. */
  readonly role = input<string | null>();
}

/** Where the money stands. It opens all the steps that it took. */
@Component({
  selector: 'dispute-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective],
  template: `
    @let option = options()[status() ?? ''];
    @if (isNamed()) {
      <span aria-hidden="true" class="name">{{ label() }}</span>
    }
    @if (option && open()) {
      <button link type="button" [attr.aria-label]="label() + ': ' + option.text" [class.bad]="option.color === 'danger'" (click)="act()">
        {{ option.text }}
      </button>
    } @else {
      {{ option?.text ?? none }}
    }
  `,
  styles: `
    .name {
      margin-inline-end: var(--space-1);
      color: var(--muted);
    }

    button[link] {
      min-height: 32px;
      color: var(--text);
      font-size: inherit;
      font-weight: 400;
      text-align: start;
      white-space: normal;
    }

    button[link].bad {
      color: var(--danger-ink);
      font-weight: 620;
    }
  `,
})
export class DisputeStepComponent {
  /**
   * The button reads it out in its aria-label even when `isNamed` is false. The visible name is
   * hidden from screen readers, so that they don't hear it twice beside the button.
   */
  readonly label = input.required<string>();
  /** Else a column says what it is. */
  readonly isNamed = input.required<boolean>();
  /**
   * It is looked up in `options`. When there is no entry for it, the cell prints `none` as plain
   * text, even if `open` was given, because the button needs both.
   */
  readonly status = input.required<PropertyKey | null | undefined>();
  /**
   * Must belong to the same set as `status`. The text is shown as it is, but of the colours only
   * 'danger' changes the look, and only on the button.
   */
  readonly options = input.required<EStatusOptions>();
  /** Nothing when there are no steps to show. */
  readonly open = input<() => Promise<boolean>>();

  private readonly events = inject(ActionEventService);
  protected readonly none = EMPTY_MARK;

  /**
   * Without `open` the chain gives undefined, which counts as no change. If the promise rejects,
   * the line stops there and no reload is sent.
   */
  protected async act(): Promise<void> {
    if (await this.open()?.()) this.events.action$.next({ type: 'reload' });
  }
}

/** Who follows it, or a place for somebody. */
@Component({
  selector: 'dispute-assignee',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, TooltipDirective],
  template: `
    <button type="button" [class.is-empty]="!user()" [disabled]="!mayAssign()" [tooltip]="title()" (click)="act()">
      <span class="visually-hidden">{{ user() ? assignee + ': ' + title() : title() }}</span>
      @if (user(); as user) {
        <avatar aria-hidden="true" size="sm" [item]="user" />
      } @else {
        <i aria-hidden="true" class="ri-add-line"></i>
      }
    </button>
  `,
  styles: `
    button {
      display: grid;
      place-items: center;
      width: 32px;
      height: 32px;
      border-radius: 50%;
    }

    .is-empty {
      border: 1px dashed var(--muted);
      color: var(--muted);
    }
  `,
})
export class DisputeAssigneeComponent {
  protected readonly assignee = $localize`Assignee`;
  readonly user = input.required<AvatarItem | null>();
  /**
   * Turns the button on or off, and also picks the wording for a dispute without an assignee.
   */
  readonly mayAssign = input.required<boolean>();
  /**
   * Required here, unlike in the step cell, because this button is drawn in each case and is
   * merely disabled for those who may not assign.
   */
  readonly open = input.required<() => Promise<boolean>>();

  private readonly events = inject(ActionEventService);

  /**
   * The name wins if there is a user. Otherwise the text invites those who may assign, and tells
   * the others that nobody is there. It serves as the tooltip and as the hidden text, where a name
   * gets the word in `assignee` in front. Though a plain method, it follows the inputs, because
   * the template calls it and so tracks the signals it reads.
   */
  protected title(): string {
    return this.user()?.name ?? (this.mayAssign() ? $localize`Add assignee` : $localize`Nobody follows it`);
  }

  /**
   * A dialog that resolves to false leaves the list as it is, which spares a request when nothing
   * was changed.
   */
  protected async act(): Promise<void> {
    if (await this.open()()) this.events.action$.next({ type: 'reload' });
  }
}
