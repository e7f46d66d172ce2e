/*
 * Shows which online payment methods a connected contact may use and whether a bank account is
 * ready, with a menu to edit the former. What is blocked comes from the contact's own settings, or
 * else from the defaults the current user keeps for that role. The same resolved value feeds both
 * the facts and the edit dialog, so the two start from one picture. After a save the parent is
 * told, and it has to bind a fresh contact for the facts to change.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { userClientRoleI18n } from '@app/core/user/user-role-i18n';
import { UserService } from '@app/core/user/user.service';
import type { ContactMeta, UserClient } from '@app/features/contacts/contact/api/user-client';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { editAction } from '@app/ui/patterns/actions/common-actions';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { BlockedPaymentMethodHelper, type PayerRole } from '../api/blocked-payment-method.helper';
import { PaymentGateway } from '../api/payment-gateway';
import { PaymentSourceType } from '../api/payment-source-type';
import { UserPaymentsService } from '../api/user-payments.service';
import { PaymentSettingsActionService } from './payment-settings-action.service';

type Payer = Pick<UserClient, 'id' | 'relation_id' | 'blocked_payments'> & { role: string; meta: Pick<ContactMeta, 'has_active_bank'> };

/** With what a connected tenant or owner can pay online. */
@Component({
  selector: 'payment-settings-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, FactsComponent, MenuBtnIconDirective, PanelPieceDirective, ViewSectionComponent],
  template: `
    @if (isShown()) {
      <view-section data-test="payment-settings" heading="Online payments" i18n-heading icon="ri-bank-card-line">
        <panel-main-actions>
          <action-menu [actions]="actions"><button menuBtnIcon size="sm" type="button"></button></action-menu>
        </panel-main-actions>
        <facts [facts]="facts()" />
      </view-section>
    }
  `,
})
export class PaymentSettingsWidgetComponent {
  readonly contact = input.required<Payer>();
  /**
   * Emitted only after a completed edit, not when the dialog is cancelled.
   */
  readonly changed = output();

  private readonly actionService = inject(PaymentSettingsActionService);
  private readonly userPaymentsService = inject(UserPaymentsService);
  private readonly userService = inject(UserService);
  private readonly maySee = permissionSignal({ section: PermissionSection.Payments });

  /**
   * All three must hold: the contact has a relation, the viewer may see payments, and
   * StripeConnect is active for the user.
   */
  protected readonly isShown = computed(
    () => !!this.contact().relation_id && this.maySee() && this.userPaymentsService.isPaymentsActive(PaymentGateway.StripeConnect),
  );
  /**
   * The contact's role is a plain string, so the cast is a promise by the parent that it is a
   * payer's role.
   */
  private readonly role = computed(() => this.contact().role as PayerRole);
  /**
   * The fallback replaces the whole object and doesn't merge. A contact with null takes the role's
   * defaults, say card blocked, but one with an empty object of its own takes none of them. With
   * neither present, the result is an empty object.
   */
  private readonly blocked = computed(
    () => this.contact().blocked_payments ?? this.userService.settings()?.accounting?.blocked_payments?.[this.role()] ?? {},
  );
  protected readonly facts = computed((): Fact[] => [
    { label: $localize`Card payments`, value: this.tell(PaymentSourceType.Card), test: 'card' },
    { label: $localize`Bank transfers`, value: this.tell(PaymentSourceType.BankAccount), test: 'bank-transfer' },
    {
      label: $localize`${userClientRoleI18n[this.role()]}:role:’s bank account`,
      value: this.contact().meta.has_active_bank ? $localize`Ready to pay with` : $localize`None yet`,
      test: 'bank',
    },
  ]);
  /**
   * Built once, yet run calls edit at the time of the click, so the contact read is the one bound
   * then.
   */
  protected readonly actions: Action[] = [
    editAction({ run: () => this.edit(), right: { section: PermissionSection.Payments, action: PermissionAction.Edit } }),
  ];

  /**
   * Reads the resolved settings, so a role's default and a contact's own block are told alike.
   */
  private tell(source: PaymentSourceType): string {
    return BlockedPaymentMethodHelper.isBlockedStripeConnectPaymentOption(this.blocked(), source) ? $localize`Blocked` : $localize`Allowed`;
  }

  /**
   * Passes on the resolved settings, defaults included, so that the dialog's switches match the
   * facts shown here.
   */
  private async edit(): Promise<void> {
    const data = { id: this.contact().id, role: this.role(), blocked_payments: this.blocked() };
    if (await this.actionService.edit(data)) this.changed.emit();
  }
}
