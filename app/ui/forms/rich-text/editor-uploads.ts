import { EnvironmentInjector, Injectable, type OnDestroy, inject, runInInjectionContext, signal } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { NotifyService } from '../../notify/notify.service';
import { EditorUploadAdapter, TOKEN_RENEWED } from './editor-upload-adapter';

/** The pictures that one editor is sending. Provided by its component. */
@Injectable()
export class EditorUploads implements OnDestroy {
  /** Everybody else can only name the address of a picture. */
  readonly isAllowed = inject(UserService).isAdmin();
  readonly running = signal<readonly EditorUploadAdapter[]>([]);

  private readonly injector = inject(EnvironmentInjector);
  private readonly notifyService = inject(NotifyService);

  /** The address of the stored picture. Nothing when it was refused, which the user is told, or given up. */
  async send(file: File, isRepeated = false): Promise<string | undefined> {
    const adapter = runInInjectionContext(this.injector, () => new EditorUploadAdapter(file));
    this.running.update((running) => [...running, adapter]);
    try {
      return (await adapter.upload()).default;
    } catch (error) {
      const { message } = (error ?? {}) as Partial<Error>;
      if (message === TOKEN_RENEWED && !isRepeated) return this.send(file, true);
      if (message) this.notifyService.error(message);
      return undefined;
    } finally {
      this.running.update((running) => running.filter((other) => other !== adapter));
    }
  }

  ngOnDestroy(): void {
    this.running().forEach((adapter) => adapter.abort());
  }
}
