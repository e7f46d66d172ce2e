/*
 * Loads four kinds of saved list settings for a user through one `start` call. Only the filters
 * are loaded by the user's id; the other three services take no argument.
 */
import { Injectable, inject } from '@angular/core';
import type { StartStep } from '@app/core/portals/start-step';
import type { User } from '@app/core/user/user';
import { FilterStorageService } from './filter/filter-storage.service';
import { AlignService } from './header/align.service';
import { RowSizeService } from './header/row-size.service';
import { SwimlaneService } from './header/swimlane.service';

/** Reads how the user has left their lists. */
@Injectable({ providedIn: 'root' })
export class SavedLists implements StartStep {
  private readonly alignService = inject(AlignService);
  private readonly filterStorageService = inject(FilterStorageService);
  private readonly rowSizeService = inject(RowSizeService);
  private readonly swimlaneService = inject(SwimlaneService);

  async start({ id }: User): Promise<void> {
    // They run side by side, so none may rely on another being done. One failure rejects `start`,
    // while the rest run on.
    await Promise.all([
      this.filterStorageService.init(id),
      this.alignService.init(),
      this.rowSizeService.init(),
      this.swimlaneService.init(),
    ]);
  }
}
