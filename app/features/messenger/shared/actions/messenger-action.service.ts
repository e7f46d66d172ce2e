import { Injectable, inject } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import { hasNativeMenu } from '@app/ui/display/menu/native-menu';
import { ModalService } from '@app/ui/modal/modal.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { Message } from '../../api/message';
import { MessengerApi, MessengerApiConfig, MessengerThreadApi, MessengerThreadApiConfig } from '../../api/messenger.api';

interface Question {
  title?: string;
  description?: string;
  send: (isForEveryone: boolean) => Promise<void>;
}

/** What people do with conversations beside writing. The store learns of it from whoever asks here. */
@Injectable({ providedIn: 'root' })
export class MessengerActionService {
  private readonly confirmActionService = inject(ConfirmActionService);
  private readonly messengerApi = inject(MessengerApi);
  private readonly messengerThreadApi = inject(MessengerThreadApi);
  private readonly modalService = inject(ModalService);
  private readonly waitingService = inject(WaitingService);

  export(threadId: number): Promise<void> {
    return this.waitingService.print(MessengerThreadApiConfig.EXPORT(threadId), { params: { file_url: true } });
  }

  /** As the landlord has sent it. Once it is signed, it is a file. */
  readNotice(id: number): Promise<void> {
    return this.waitingService.print(MessengerApiConfig.NOTICE(id));
  }

  /** False when the user has thought better of it. */
  async deleteThreadMessages(threadId: number): Promise<boolean> {
    return !!(await this.confirmActionService.run({
      title: $localize`You're about to delete this communication`,
      description: $localize`Are you sure you want to delete it? All message history with this contact will be permanently deleted!`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Delete`,
      send: () => this.messengerThreadApi.delete(threadId),
    }));
  }

  /** For whom, or nothing when the user has thought better of it. */
  deleteMessage({ thread_id, id }: Message): Promise<{ for_everyone: boolean } | undefined> {
    return this.ask({
      send: (isForEveryone) =>
        isForEveryone ? this.messengerApi.deleteForEveryone(thread_id, id) : this.messengerApi.deleteForMyself(thread_id, id),
    });
  }

  deleteFileInMessage({ id, name }: StoredFile): Promise<{ for_everyone: boolean } | undefined> {
    return this.ask({
      title: $localize`You're about to delete this file`,
      description: $localize`Are you sure you want to delete ${name}`,
      send: (for_everyone) => this.messengerApi.archiveFile(id, { for_everyone }),
    });
  }

  private ask(question: Question): Promise<{ for_everyone: boolean } | undefined> {
    if (hasNativeMenu()) return this.askNatively(question);
    const modal = import('./messenger-delete-message-modal.component').then((file) => file.MessengerDeleteMessageModalComponent);
    return this.modalService.ask(modal, question);
  }

  /** The phone apps ask in their own way. */
  private async askNatively({ send }: Question): Promise<{ for_everyone: boolean } | undefined> {
    const key = await window.mobile?.actionSheet?.open([
      { key: 'everyone', value: $localize`Delete for everyone` },
      { key: 'myself', value: $localize`Delete for myself` },
    ]);
    if (!key) return undefined;
    const for_everyone = key === 'everyone';
    // What has failed is told by the request itself.
    return send(for_everyone).then(
      () => ({ for_everyone }),
      () => undefined,
    );
  }
}
