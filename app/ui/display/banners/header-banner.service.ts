import { DOCUMENT, Injectable, inject } from '@angular/core';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { UserService } from '@app/core/user/user.service';

/** Remembers per user which banners above the page were closed, and has the page make room for those that show. */
@Injectable({ providedIn: 'root' })
export class HeaderBannerService {
  private readonly storage = inject(LocalStorageService);
  private readonly userService = inject(UserService);
  private readonly body = inject(DOCUMENT).body;
  private readonly shown = new Set<string>();

  /** Whether the banner is to be shown to the current user. */
  async init(id: string): Promise<boolean> {
    const isShown = (await this.storage.get<boolean>(this.getKey(id))) ?? true;
    this.toggleBodyClass(id, isShown);
    return isShown;
  }

  async toggleShow(id: string, isShown: boolean): Promise<void> {
    this.toggleBodyClass(id, isShown);
    await this.storage.set(this.getKey(id), isShown);
  }

  /** The page keeps the room as long as any banner needs it. */
  toggleBodyClass(id: string, isShown: boolean): void {
    if (isShown) this.shown.add(id);
    else this.shown.delete(id);
    this.body.classList.toggle('header-banner', this.shown.size > 0);
  }

  getKey(id: string): string {
    return `HeaderBanner:${this.userService.user().id}:${id}`;
  }
}
