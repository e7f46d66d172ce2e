/*
 * Lists the people behind one company and lets the user add, edit, verify or delete them. The
 * `owners` model, shared with the parent, is the state behind the list: rows and their menus are
 * computed from it, and the actions write to it after the service has answered. An answer of
 * undefined or false leaves the list as it was.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, model } from '@angular/core';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import type { StripeConnectPerson } from '../../api/stripe-connect-account';
import { StripeConnectAccountActionService } from '../stripe-connect-account-action.service';

/** Who runs a company, and to whom it belongs. */
@Component({
  selector: 'stripe-connect-account-entity-owner-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, AvatarComponent, BadgeComponent, LinkAddDirective, MenuBtnIconDirective],
  templateUrl: './stripe-connect-account-entity-owner-list.component.html',
  styles: `
    h3 {
      font-size: var(--text-md);
      padding-bottom: var(--space-2);
      border-bottom: 1px solid var(--line);
    }

    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      padding-block: var(--space-2);
    }

    li > div {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }

    badge {
      margin-left: var(--space-2);
    }

    small {
      display: block;
      color: var(--muted);
    }
  `,
})
export class StripeConnectAccountEntityOwnerListComponent {
  readonly entityId = input.required<string>();
  readonly owners = model.required<readonly StripeConnectPerson[]>();
  /** Whom nobody can delete. */
  readonly representativeId = input<string>();

  private readonly accountActions = inject(StripeConnectAccountActionService);

  /**
   * Worked out anew when the owners or the representative change. Missing parts leave no stray
   * blanks or commas: first name `Ann` without a last name gives `Ann`, and a person without a
   * title is described by the email alone.
   */
  protected readonly rows = computed(() =>
    this.owners().map((owner) => ({
      owner,
      name: `${owner.first_name ?? ''} ${owner.last_name ?? ''}`.trim(),
      about: [owner.relationship.title, owner.email].filter(Boolean).join(', '),
      isDue: owner.requirements.eventually_due.length > 0,
      actions: this.actionsFor(owner),
    })),
  );

  protected async add(): Promise<void> {
    const added = await this.accountActions.addOwner(this.entityId());
    // A new array is needed here, because a signal compares by reference and would not notice a
    // push into the old one.
    if (added) this.owners.update((owners) => [...owners, added]);
  }

  /**
   * Runs inside `rows`, so `representativeId` is tracked there and the delete action follows it.
   * The `run` closures read `entityId` at the time they are called.
   */
  private actionsFor(owner: StripeConnectPerson): Action[] {
    return [
      editAction({ run: () => this.replace(this.accountActions.editOwner(this.entityId(), owner)) }),
      {
        label: $localize`Verify`,
        icon: 'ri-shield-check-line',
        type: 'verify',
        isShown: owner.requirements.eventually_due.length > 0,
        run: () => this.replace(this.accountActions.verifyOwner(this.entityId(), owner)),
      },
      deleteAction({ isShown: owner.id !== this.representativeId(), run: () => this.delete(owner) }),
    ];
  }

  /**
   * Editing and verifying both end here with the promise of their service call. The changed person
   * takes the place of the one with the same id, so the order of the list stays.
   */
  private async replace(changing: Promise<StripeConnectPerson | undefined>): Promise<void> {
    const changed = await changing;
    if (changed) this.owners.update((owners) => owners.map((each) => (each.id === changed.id ? changed : each)));
  }

  private async delete(owner: StripeConnectPerson): Promise<void> {
    const isDeleted = await this.accountActions.deleteOwner(this.entityId(), owner);
    if (isDeleted) this.owners.update((owners) => owners.filter(({ id }) => id !== owner.id));
  }
}
