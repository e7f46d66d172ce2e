/*
 * Builds the menu of one organization and carries out what is chosen there. Whether an action is
 * shown depends on the enabled flag and on the main brand; whether it is refused depends on the
 * rules that come with the record, so these must be loaded along with it. Activation goes through
 * the health check dialog, deactivation and deletion through a confirmation, while a command is
 * sent straight away.
 */
import { Injectable, inject } from '@angular/core';
import type { Model } from '@app/core/http/api-record';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { Company } from '@frontend/global/company/company';
import type { CompanyRecord } from '../api/company-configuration';
import { CompanyApi } from '../api/company.api';

type Organization = Model<CompanyRecord>;

@Injectable({ providedIn: 'root' })
export class CompanyConfigurationActionService {
  private readonly companyApi = inject(CompanyApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);

  /**
   * The flag and the rules are read once, when the menu is built, so a changed organization needs
   * a new call with its fresh record.
   */
  actionsFor(organization: Organization): Action[] {
    const { is_enabled, rules, slug } = organization;
    // The main brand can be neither deactivated nor deleted. While enabled it shows neither
    // Activate nor Deactivate, which leaves only the command.
    const isMain = Company.isKS(slug);
    return [
      { label: $localize`Activate`, icon: 'ri-play-line', type: 'activate', isShown: !is_enabled, run: () => this.activate(organization) },
      {
        label: $localize`Deactivate`,
        icon: 'ri-pause-line',
        type: 'deactivate',
        isShown: !!is_enabled && !isMain,
        run: () => this.deactivate(organization),
      },
      {
        label: $localize`Run command`,
        icon: 'ri-terminal-line',
        type: 'command',
        refusal: rules.can_run_commands.allowed ? null : rules.can_run_commands.message,
        // The only entry here that calls the API without a dialog in between.
        run: () => this.companyApi.runCommand(slug),
      },
      {
        label: $localize`Delete`,
        icon: 'ri-delete-bin-line',
        type: 'delete',
        isDanger: true,
        isShown: !isMain,
        refusal: rules.can_delete.allowed ? null : $localize`Organization can’t be deleted due to the registered user within this software`,
        run: () => this.delete(organization),
      },
    ];
  }

  private activate(organization: Organization): Promise<boolean> {
    const dialog = import('./company-health-check-modal.component').then((file) => file.CompanyHealthCheckModalComponent);
    // This only opens the dialog with the whole record; the request that enables the organization
    // is sent from the dialog's own form.
    return this.dialogAction.run(dialog, organization, $localize`${organization.name}:name: is active now`);
  }

  private async deactivate({ name, slug }: Organization): Promise<boolean> {
    return !!(await this.confirmAction.run({
      title: $localize`You're about to deactivate ${name}:name:`,
      description: $localize`Nobody there can go on working until it is active again.`,
      // Zero switches the organization off; the health check dialog sends 1 through the same
      // method.
      send: () => this.companyApi.setEnabled(slug, 0),
      success: $localize`${name}:name: is not active any more`,
    }));
  }

  private async delete({ name, slug }: Organization): Promise<boolean> {
    return !!(await this.confirmAction.run({
      title: $localize`You're about to delete ${name}:name:`,
      description: $localize`All that was set for it goes too.`,
      send: () => this.companyApi.remove(slug),
      success: $localize`${name}:name: has been deleted`,
    }));
  }
}
