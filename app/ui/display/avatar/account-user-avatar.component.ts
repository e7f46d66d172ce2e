import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { AvatarComponent, type AvatarItem } from './avatar.component';

/** The signed-in account in the page's header. */
@Component({
  selector: 'account-user-avatar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent],
  host: { '[class.active]': 'active()' },
  template: `
    <span class="name text-truncate" [title]="item()?.name ?? ''">{{ item()?.name }}</span>
    <avatar [item]="item()" />
  `,
  styles: `
    :host {
      display: inline-flex;
      gap: var(--space-2);
      align-items: center;
      justify-content: space-between;
      width: 110px;
      padding: 3px 3px 3px 14px;
      border: 1px solid var(--line);
      border-radius: var(--radius-pill);
      color: var(--ink);
      font-size: var(--text-sm);
      font-weight: 560;
      cursor: pointer;
      transition: background 0.12s;
    }

    :host(:hover) {
      background: var(--surface-hover);
    }

    :host(.active) {
      border-color: var(--line-strong);
      background: var(--page);
    }

    .name {
      width: 50px;
    }

    @media (min-width: 1200px) {
      :host {
        width: 140px;
      }

      .name {
        width: 80px;
        text-align: center;
      }
    }
  `,
})
export class AccountUserAvatarComponent {
  readonly item = input<AvatarItem | null>();
  readonly active = input(false, { transform: booleanAttribute });
}
