/*
 * Warns which linked accounts will lose their access, by names loaded once on creation. Until they
 * arrive, and when there are none, nothing is shown.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, inject, signal } from '@angular/core';
import { MultiAccountApi } from '@app/shell/account/multi-account.api';

/** In forms after which nobody gets into this account from another one, as long as it isn't linked anew. */
@Component({
  selector: 'unlinking-note',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (names(); as names) {
      <p data-test="unlinking-note" i18n>
        This unlinks the account from {{ names }}. To link it again, sign in there and choose "Add account" in the account menu.
      </p>
    }
  `,
  styles: `
    p {
      margin: 0;
    }
  `,
})
export class UnlinkingNoteComponent {
  private readonly multiAccountApi = inject(MultiAccountApi);
  protected readonly names = signal('');

  constructor() {
    void this.load();
    // `inject` works only while the component is being constructed, so this can't move behind an
    // `await`.
    inject(DestroyRef).onDestroy(() => this.multiAccountApi.forget());
  }

  private async load(): Promise<void> {
    // A failed request counts as no accounts: the names join to an empty string, which hides the
    // note. Two accounts `A` and `B` give `A, B`.
    const accounts = await this.multiAccountApi.getMultiAccounts().catch(() => []);
    this.names.set(accounts.map(({ name }) => name).join(', '));
  }
}
