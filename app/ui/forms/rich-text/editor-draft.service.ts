import { DestroyRef, Injectable, NgZone, inject } from '@angular/core';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { UserService } from '@app/core/user/user.service';

/** How long one pauses before the text is kept. */
const PAUSE = 1000;

/** Texts that were written but not yet saved, kept in the browser for the user who wrote them. */
@Injectable({ providedIn: 'root' })
export class EditorDraftService {
  private readonly storage = inject(LocalStorageService);
  private readonly userService = inject(UserService);
  private readonly zone = inject(NgZone);
  private readonly waiting = new Map<string, ReturnType<typeof setTimeout>>();

  constructor() {
    inject(DestroyRef).onDestroy(() => this.waiting.forEach((timer) => clearTimeout(timer)));
  }

  async read(autosaveKey: string): Promise<string> {
    return (await this.storage.get<string>(this.keyOf(autosaveKey))) ?? '';
  }

  keep(autosaveKey: string, text: string): void {
    const key = this.keyOf(autosaveKey);
    clearTimeout(this.waiting.get(key));
    const write = () => {
      this.waiting.delete(key);
      // A full storage costs the draft, not the text.
      this.storage.set(key, text).catch((error) => console.warn('[vellum-editor] The draft could not be kept.', error));
    };
    this.zone.runOutsideAngular(() => this.waiting.set(key, setTimeout(write, PAUSE)));
  }

  /** For screens, once the text itself is saved. */
  async remove(autosaveKey: string): Promise<void> {
    const key = this.keyOf(autosaveKey);
    clearTimeout(this.waiting.get(key));
    this.waiting.delete(key);
    await this.storage.remove(key);
  }

  private keyOf(autosaveKey: string): string {
    return `@${this.userService.user().id}@${autosaveKey}`;
  }
}
