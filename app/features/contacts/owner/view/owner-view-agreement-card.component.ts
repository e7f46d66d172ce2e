/*
 * Shows one agreement of an owner with its dates and status, and a menu whose entries depend on
 * that status. The status is a local signal that starts from the agreement input and can be set
 * ahead of it. Ending goes through the confirm service and, after a yes, sets the local status,
 * from which both the label and the menu follow. Deleting changes nothing in the card, which stays
 * until its parent stops rendering it.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, linkedSignal } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction } from '@app/ui/patterns/actions/common-actions';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { OwnerRoute } from '../../contact/api/contact-route';
import { AgreementStatus, type OwnerAgreement } from '../api/owner-agreement';
import { agreementEStatus } from '../api/owner-labels';
import { OwnerViewAgreementActionService } from './owner-view-agreement-action.service';

const right = rightsIn(PermissionSection.Contacts);

@Component({
  selector: 'owner-view-agreement-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, EStatusComponent, LinkDirective, MenuBtnIconDirective],
  template: `
    <header>
      <h3 data-test="agreement-name" i18n>Agreement #{{ agreement().number }}</h3>
      @if (agreement().property; as property) {
        <p data-test="agreement-property">{{ property.name }}</p>
      }
      <p data-test="agreement-date">{{ dates() }}</p>
      @if (agreement().file; as file) {
        <a data-test="agreement-file" i18n icon="ri-file-pdf-2-line" link rel="noopener" size="sm" target="_blank" [href]="file.file_url"
          >Open PDF</a
        >
      }
    </header>
    <e-status [options]="statuses" [status]="status()" />
    <action-menu [actions]="actions()"><button menuBtnIcon size="sm" type="button"></button></action-menu>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      padding: var(--space-4);
      border: 1px solid var(--line);
      border-radius: var(--radius);
    }

    header {
      flex: 1;
    }

    h3 {
      font-size: var(--text-md);
    }

    p {
      margin: 0;
      color: var(--muted);
    }
  `,
})
export class OwnerViewAgreementCardComponent {
  readonly agreement = input.required<OwnerAgreement>();
  readonly ownerId = input.required<number>();

  private readonly dateFormatService = inject(DateFormatService);
  private readonly ownerAgreementActionService = inject(OwnerViewAgreementActionService);
  protected readonly statuses = agreementEStatus;
  /** An ended one says so before the list has loaded anew. */
  protected readonly status = linkedSignal(() => this.agreement().status);

  /**
   * The start date decides first: an agreement with only an end date still reads as having no
   * dates. With 2026-03-07 and 2027-03-06 both days are formatted and joined by a hyphen.
   */
  protected readonly dates = computed(() => {
    const { start_date, end_date } = this.agreement();
    const day = (date: string) => this.dateFormatService.format(date, 'date');
    if (!start_date) return $localize`No dates yet`;
    // The trailing :date: names the placeholder for translators and is not printed. The name is
    // part of the message, so changing it detaches existing translations.
    return end_date ? `${day(start_date)} - ${day(end_date)}` : $localize`Since ${day(start_date)}:date:`;
  });

  /**
   * A draft offers Edit and Delete, an active agreement only End, an ended one only Delete. The
   * local status is read instead of the input's, so right after ending, End gives way to Delete
   * without waiting for a reload.
   */
  protected readonly actions = computed((): Action[] => {
    const { id } = this.agreement();
    const isActive = this.status() === AgreementStatus.Active;
    return [
      {
        label: $localize`Edit`,
        icon: 'ri-pencil-line',
        link: OwnerRoute.Agreements(this.ownerId()),
        queryParams: { id },
        isShown: this.status() === AgreementStatus.Draft,
        right: right(PermissionAction.Edit),
      },
      {
        label: $localize`End`,
        icon: 'ri-stop-circle-line',
        run: () => this.end(id),
        isShown: isActive,
        right: right(PermissionAction.Edit),
      },
      deleteAction({ run: () => this.ownerAgreementActionService.delete(id), isShown: !isActive, right: right(PermissionAction.Delete) }),
    ];
  });

  private async end(id: number): Promise<boolean> {
    const isEnded = await this.ownerAgreementActionService.end(id);
    // A false answer or a rejection leaves the status alone. The value set here holds until the
    // agreement input changes; then the linked signal takes the status of the new agreement, even
    // if that one still says active.
    if (isEnded) this.status.set(AgreementStatus.Ended);
    return isEnded;
  }
}
