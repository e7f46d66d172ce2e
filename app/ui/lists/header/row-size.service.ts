/*
 * Tells whether a list is compact: by its stored size or, without one, by `isPM()`, which makes it
 * 'sm'.
 */
import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { ListChoices } from './list-choices';

type RowSize = 'sm' | 'md';

/** Whether the rows of a list are compact. Whoever manages the homes of others has many. */
@Injectable({ providedIn: 'root' })
export class RowSizeService extends ListChoices<RowSize> {
  protected readonly storageKey = '__TableSize__';
  private readonly userService = inject(UserService);

  isCompact(id: string): boolean {
    return (this.choices.get(id) ?? (this.userService.isPM() ? 'sm' : 'md')) === 'sm';
  }

  /**
   * The stored form is a list of objects instead of the base class's pairs: `[{ id: 'keys', size:
   * 'sm' }]` becomes an entry from 'keys' to 'sm'.
   */
  protected override read(stored: unknown): Map<string, RowSize> {
    const sizes = Array.isArray(stored) ? (stored as { id: string; size: RowSize }[]) : [];
    return new Map(sizes.map(({ id, size }) => [id, size]));
  }

  /**
   * Must stay the reverse of `read`, as each save passes through both.
   */
  protected override write(choices: Map<string, RowSize>): unknown {
    return [...choices].map(([id, size]) => ({ id, size }));
  }
}
