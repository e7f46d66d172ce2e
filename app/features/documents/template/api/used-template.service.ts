import { Injectable, inject } from '@angular/core';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { UserService } from '@app/core/user/user.service';
import type { DocumentTemplate, GroupType } from './document-template';

const KEY = 'selected-template';

interface Used {
  userId: number;
  template: DocumentTemplate;
}

/** The template that was taken with "Use", on its way to the page where it is sent. */
@Injectable({ providedIn: 'root' })
export class UsedTemplateService {
  private readonly storage = inject(LocalStorageService);
  private readonly userService = inject(UserService);

  async keep(template: DocumentTemplate): Promise<void> {
    await this.storage.set(KEY, { userId: this.userService.user().id, template } satisfies Used);
  }

  /** Somebody else may have used this browser before. */
  async read(type: GroupType): Promise<DocumentTemplate | undefined> {
    const used = await this.storage.get<Used>(KEY).catch(() => null);
    return used?.userId === this.userService.user().id && used.template.group?.type === type ? used.template : undefined;
  }

  /** It is used once. */
  async take(type: GroupType): Promise<DocumentTemplate | undefined> {
    const template = await this.read(type);
    if (template) await this.storage.remove(KEY);
    return template;
  }
}
