/*
 * Asks the landlord to confirm, deletes the domain request and gives the caller a plain yes or no
 * to act on.
 */
import { Injectable, inject } from '@angular/core';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DomainApi } from '../../api/domain.api';

/**
 * Not provided in root: website-domain lists it in its providers, and the components nested in its
 * template get that instance.
 */
@Injectable()
export class WebsiteDomainActionsService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly domainApi = inject(DomainApi);

  /** False when the landlord has thought better of it. */
  async delete(
    id: string,
    title = $localize`You're about to delete this custom domain`,
    description = $localize`Are you sure you want to delete it? It will remove existed domain and will reset to default settings.`,
  ): Promise<boolean> {
    // The double negation turns whatever run gives into a boolean, so an undefined result counts
    // as a no.
    return !!(await this.confirmAction.run({
      title,
      description,
      btnConfirmTitle: $localize`Yes, I’m sure`,
      send: () => this.domainApi.delete(id),
    }));
  }
}
