import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { UserInfoComponent } from '@app/ui/display/info/user-info.component';
import { MarkDirective } from '@app/ui/display/status/mark.directive';
import { MultiAccountActionService } from './multi-account-action.service';
import { type LinkedAccount, MultiAccountApi } from './multi-account.api';

/** The accounts that the user manages besides the one that is open. */
@Component({
  selector: 'multi-account-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, MarkDirective, UserInfoComponent],
  templateUrl: './multi-account-list.component.html',
  styles: `
    :host {
      display: block;
    }

    h3 {
      padding: var(--space-3) var(--space-4) var(--space-1);
      color: var(--muted);
      font-size: var(--text-xs);
      font-weight: 600;
      letter-spacing: 0;
    }

    li {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      justify-content: space-between;
      padding: var(--space-2) var(--space-4);
    }

    ul {
      padding: 0 0 var(--space-2);
      list-style: none;
    }

    user-info {
      min-width: 0;
    }
  `,
})
export class MultiAccountListComponent {
  private readonly multiAccountActionService = inject(MultiAccountActionService);
  private readonly multiAccountApi = inject(MultiAccountApi);

  protected readonly accounts = signal<LinkedAccount[] | undefined>(undefined);

  constructor() {
    void this.load();
  }

  protected async unlink(account: LinkedAccount): Promise<void> {
    if (await this.multiAccountActionService.unlinkAccount(account)) await this.load();
  }

  private async load(): Promise<void> {
    // Without an answer the rest of the menu is what it always is.
    this.accounts.set(await this.multiAccountApi.getMultiAccounts().catch(() => undefined));
  }
}
