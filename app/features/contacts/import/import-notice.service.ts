/*
 * Listens for the progress of imports and shows a notice with a link to the result, unless the
 * user is still on the page of that import. An event passes through `tell`, which finds the page
 * for its type, drops what needs no notice and picks a warning or a success.
 */
import { Injectable, inject } from '@angular/core';
import { HybridRouter } from '@app/core/router/hybrid-router';
import type { RealtimeListener } from '@app/core/realtime/realtime-listener';
import { SocketService } from '@app/core/realtime/socket.service';
import { ImportEvent, type ImportProgress } from '@app/ui/import/import-record';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ImportEntity } from './api/import-entity';
import { importEntityI18n } from './api/import-labels';
import { ImportContactRoute, ImportOwnerRoute, ImportProfessionalRoute, ImportTenantRoute } from './api/import-route';

/**
 * Keyed by any string, as the type comes with the event. One that is not listed gives undefined,
 * and `tell` then stops.
 */
const pages: Partial<Record<string, string>> = {
  [ImportEntity.Clients]: ImportContactRoute.Wizard,
  [ImportEntity.Owners]: ImportOwnerRoute.Wizard,
  [ImportEntity.Professionals]: ImportProfessionalRoute.Wizard,
  [ImportEntity.Property]: '/property/import',
  [ImportEntity.Tenants]: ImportTenantRoute.Wizard,
};

/** Tells whoever has left the page of an import how it has ended. */
@Injectable({ providedIn: 'root' })
export class ImportNoticeService implements RealtimeListener {
  private readonly notifyService = inject(NotifyService);
  private readonly router = inject(HybridRouter);
  private readonly socketService = inject(SocketService);

  /**
   * Each call adds a subscription of its own, so one call is enough for the life of the service.
   */
  listen(): void {
    this.socketService.personal<ImportProgress>(ImportEvent.Progress).subscribe((progress) => this.tell(progress));
  }

  private tell({ type, started, left_out = [] }: ImportProgress): void {
    const page = pages[type];
    // The comparison by prefix also covers `/done`, which lies below the page.
    if (!started || !page || this.router.path.startsWith(page)) return;
    const rows = left_out.join(',');
    // Rows 4 and 7 lead to `/done?rows=4,7`. With none left out, the address ends at `/done`.
    const act = () => void this.router.navigateByUrl(`${page}/done${rows && `?rows=${rows}`}`);
    // The cast holds because a page was found, and the keys of `pages` are all members of the
    // enum.
    const name = importEntityI18n[type as ImportEntity];
    const options = { action: { label: $localize`Show`, act } };
    if (rows)
      this.notifyService.warning($localize`The import of your ${name}:records: is done, but some rows could not be taken over.`, options);
    else this.notifyService.success($localize`Your ${name}:records: have been imported.`, options);
  }
}
