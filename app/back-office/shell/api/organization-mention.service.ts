/*
 * Finds names of organizations in texts and asks for confirmation when there are some. The names
 * are taken from the app configuration once, when the service is created. A form is checked field
 * by field with the same test as a single text, and the caller decides whether to open the
 * warning.
 */
import { Injectable, inject } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { AppConfigService } from '@app/core/config/app-config.service';
import { InfoType } from '@app/ui/display/info-type.options';
import { ModalService } from '@app/ui/modal/modal.service';

/** What people of all organizations read shouldn't speak of one of them. */
@Injectable({ providedIn: 'root' })
export class OrganizationMentionService {
  private readonly modalService = inject(ModalService);
  readonly organizationNames = Object.values(inject(AppConfigService).organizations).map(({ name }) => name);

  /** Names within the address of a link or a picture don't count. */
  hasCompanyName(text: string): boolean {
    const read = text.toLowerCase().replace(/<\/?(a|img)\b[^>]*>/g, '');
    return this.organizationNames.some((name) => read.includes(name.toLowerCase()));
  }

  hasFormCompanyName({ value }: FormGroup, skipped: readonly string[] = []): boolean {
    // Null and undefined count as empty text; otherwise String would turn them into the words
    // "null" and "undefined".
    return Object.entries(value).some(([key, entered]) => !skipped.includes(key) && this.hasCompanyName(String(entered ?? '')));
  }

  async openWarningModal(): Promise<boolean> {
    return !!(await this.modalService.confirm({
      type: InfoType.Warning,
      title: $localize`Attention!`,
      description: $localize`Organization name is mentioned in this article.\nPress “Confirm” to continue the publishing or press “Cancel” to go back to editing.`,
    }));
  }
}
